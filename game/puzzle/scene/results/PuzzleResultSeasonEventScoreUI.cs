using System.Globalization;

namespace Brindlecourt;

/// <summary>What a clear adds to the season.</summary>
public sealed class PuzzleResultSeasonEventScoreUI : Behaviour
{
    [FromTemplate] private Label _scoreText = null!;

    public void Init(int score) => _scoreText.Text = score.ToString(CultureInfo.InvariantCulture);
}
