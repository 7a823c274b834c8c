using System.Globalization;

namespace Brindlecourt;

/// <summary>The bar of the download window, with its per cent.</summary>
public sealed class AssetDownloadView : WindowView
{
    [FromTemplate] private Image _progressBar = null!;
    [FromTemplate] private Label _progressText = null!;

    private float _shownRate = -1f;

    /// <param name="rate">From 0 to 1.</param>
    public void UpdateProgress(float rate)
    {
        if (rate != _shownRate)
        {
            _progressBar.Amount = _shownRate = rate;
            _progressText.Text = string.Create(CultureInfo.InvariantCulture, $"{rate * 100f:f1}%");
        }
    }
}
