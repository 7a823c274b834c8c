/*
 * Fills two columns of points per difficulty, one for clearing a stage early and one for a late
 * try, both looked up in the master data for the season's point group. Show does all the work and
 * has to be called once the window is made.
 */
namespace Brindlecourt;

/// <summary>Tells how season points are earned: so many for a stage, and some more for one that took many tries.</summary>
public sealed class SeasonEventPointIntroductionWindow : OkWindow
{
    public const string TemplatePath = "Prefab/SeasonEvent/SeasonEventPointIntroductionWindow";

    private static readonly PuzzleDifficultyType[] Difficulties = [PuzzleDifficultyType.Normal, PuzzleDifficultyType.Hard, PuzzleDifficultyType.Ultimate];

    [FromTemplate] private Label _firstHead = null!;
    [FromTemplate] private Label _laterHead = null!;

    /// <summary>One for each difficulty.</summary>
    [FromTemplate] private Label[] _firstPoints = [];

    /// <inheritdoc cref="_firstPoints"/>
    [FromTemplate] private Label[] _laterPoints = [];

    public void Show(SeasonEventMasterInfo season)
    {
        var table = MasterDataAccessor.SeasonEventClearPointMasterData;
        // The appended 2 keeps Max from throwing when the group has no rows, and is the least it
        // can give. Try counts 1 and 3 give 3, so the heads get 2 and 3.
        var laterTry = table.InfoList.Where(row => row.GroupId == season.PointGroupId).Select(static row => row.TryCount).Append(2).Max();
        _firstHead.Text = StringMasterData.Format("UI_SEASON_EVENT_POINT_FIRST", laterTry - 1);
        _laterHead.Text = StringMasterData.Format("UI_SEASON_EVENT_POINT_LATER", laterTry);
        // Paired by position, so the labels must stand in the template in the order of
        // Difficulties.
        foreach (var (difficulty, first, later) in Difficulties.Zip(_firstPoints, _laterPoints))
        {
            first.Text = $"{table.FindPoint(season.PointGroupId, difficulty, triedNum: 1)}";
            later.Text = $"{table.FindPoint(season.PointGroupId, difficulty, laterTry)}";
        }
    }
}
