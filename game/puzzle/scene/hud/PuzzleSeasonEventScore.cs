using System.Globalization;

namespace Brindlecourt;

/// <summary>The season points that a clear would bring.</summary>
public sealed class PuzzleSeasonEventScore : Behaviour
{
    [FromTemplate] private Label _score = null!;

    public void Show(int score, int difficulty, int triedNum)
    {
        _score.Text = score.ToString(CultureInfo.InvariantCulture);
        Object.SetActive(true);
    }

    public void Hide()
    {
        _score.Text = "";
        Object.SetActive(false);
    }
}
