/*
 * Draws a section of points as a bar with a "score/size" text, beside either a level icon or the
 * treasure icon. Progress is set at once or run from one section to another.
 */
namespace Brindlecourt;

/// <summary>The way to the next level, or to the next treasure.</summary>
public sealed class SeasonEventProgressBar : Behaviour
{
    [FromTemplate] private SeasonEventLevelIcon _levelIcon = null!;
    [FromTemplate] private LayeredProgressBar _progressBar = null!;
    [FromTemplate] private Label _level = null!;
    [FromTemplate] private SceneObject _bonusTreasureIcon = null!;
    [FromTemplate] private CountUpText _progressText = null!;

    public void UpdateLevel(SeasonEventRewardMasterInfo nextLevel)
    {
        _level.Text = $"{nextLevel.Level}";
        _levelIcon.UpdateIcon(nextLevel.IconId);
    }

    /// <summary>For the rest of the season.</summary>
    public void ShowBonusTreasureIcon()
    {
        _levelIcon.Object.SetActive(false);
        _bonusTreasureIcon.SetActive(true);
    }

    public void UpdateProgress(SeasonEventSection section)
    {
        // The doubled braces leave a placeholder for the count: size 500 gives "{0}/500".
        _progressText.Format = $"{{0}}/{section.Size}";
        _progressText.UpdateValue(section.Score, animate: false);
        _progressBar.UpdateProgress(section.Progress);
    }

    public void PlayProgressAnimation(SeasonEventSection from, SeasonEventSection to, Action? onCompleted = null)
    {
        // Sets the start and the text's size. The size of the second section is never read, so
        // both must have the same one.
        UpdateProgress(from);
        _progressText.UpdateValue(to.Score, animate: true);
        _progressBar.PlayProgressAnimation(from.Progress, to.Progress, onCompleted);
    }
}
