/*
 * Puts a ranking's icon and gained score on screen, with digits formatted the same under every
 * device language.
 */
using System.Globalization;

namespace Brindlecourt;

/// <summary>What a clear adds to a ranking.</summary>
public sealed class PuzzleRankingScoreUI : Behaviour
{
    [FromTemplate] private Image _iconImage = null!;
    [FromTemplate] private Label _scoreText = null!;

    public void Init(Sprite? icon, int score) =>
        (_iconImage.Sprite, _scoreText.Text) = (icon, score.ToString(CultureInfo.InvariantCulture));
}
