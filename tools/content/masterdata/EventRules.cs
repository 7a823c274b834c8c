/*
 * Checks rows of the event tables against rows of other tables and against the stage files on
 * disk. Check passes each row to FindFault, which picks the rule by the row's type and answers
 * with the member at fault and an advice, or null. The member then gives the line to point at.
 * Rows of other types pass untouched.
 */
namespace Brindlecourt.Content;

/// <summary>What the balloon, the order book and the tower need of other tables, of the stages and of their templates.</summary>
internal sealed class EventRules(IReadOnlyList<SourceTable> tables, string contentFolder)
{
    // As many as the templates have places for.
    private const int LadderGoals = 5;
    private const int TowerSteps = 4;
    private const int TowerIcons = 4;

    public void Check(Problems problems)
    {
        foreach (var table in tables)
        {
            foreach (var row in table.Rows)
            {
                // The pattern does not match null, so only faults get here, one at most for each
                // row.
                if (FindFault(row.Value) is var (member, advice))
                {
                    problems.Add(table.File, row.LineOf(member), advice);
                }
            }
        }
    }

    /// <summary>
    /// With a StageCount of 5, reward stages 0 to 4 pass and 5 is reported. A reward group of 3
    /// goals is reported too, while one without rows is not a matter for this rule.
    /// </summary>
    private (string Member, string Advice)? FindFault(IMasterDataKey row) => row switch
    {
        BalloonEventMasterInfo balloon => CheckStages(balloon),
        BalloonEventRewardMasterInfo reward
            when RowsOf<BalloonEventMasterInfo>().Any(balloon => balloon.EventId == reward.EventId && reward.Stage >= balloon.StageCount) =>
            ("stage", $"Stage {reward.Stage} lies beyond the last one of {reward.EventId}. Stages count from 0."),
        QuotaEventMasterInfo order
            when RowsOf<QuotaEventRewardMasterInfo>().Count(goal => goal.GroupId == order.RewardGroupId) is > 0 and not LadderGoals and var goals =>
            ("reward_group_id", $"The order book shows {LadderGoals} goals, but this group has {goals}."),
        ContinuousClearEventMasterInfo tower => CheckSteps(tower),
        _ => null,
    };

    private (string, string)? CheckStages(BalloonEventMasterInfo balloon)
    {
        // Several folders may belong to one archive, so their stages are added up.
        var stages = StagesStep.FindEventFolders(Path.Combine(contentFolder, "stages"))
            .Where(folder => StagesStep.ArchiveNameOf(folder) == balloon.PuzzleArchiveName)
            .Sum(folder => Directory.GetFiles(folder, "*.stage").Length);
        // No stages at all is told first; otherwise the advice would be to set the count to 0.
        return stages == 0
            ? ("puzzle_archive_name", $"'{balloon.PuzzleArchiveName}' has no stages. Those of NAME.psa are written in stages/NAME/.")
            : stages != balloon.StageCount ? ("stage_count", $"'stage_count' must be {stages}, the number of stages in that archive.")
            : null;
    }

    private (string, string)? CheckSteps(ContinuousClearEventMasterInfo tower)
    {
        var steps = RowsOf<ContinuousClearBonusMasterInfo>().Where(bonus => bonus.BonusGroupId == tower.BonusGroupId).ToList();
        var icons = ContinuousClearBonusIcon.Spread(steps).Count;
        // The number of icons is looked at only when the number of steps is not at fault.
        return steps.Count is > 0 and not TowerSteps ? ("bonus_group_id", $"The tower shows {TowerSteps} steps, but this group has {steps.Count}.")
            : icons > TowerIcons ? ("bonus_group_id", $"The tower shows {TowerIcons} icons at most, but this group needs {icons}.")
            : null;
    }

    private IEnumerable<T> RowsOf<T>() => tables.SelectMany(table => table.Rows).Select(row => row.Value).OfType<T>();
}
