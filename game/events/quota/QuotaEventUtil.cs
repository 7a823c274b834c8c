namespace Brindlecourt;

/// <summary>Where a score stands on an order's ladder, and what a change of it passes. A score equal to a goal has reached it.</summary>
public static class QuotaEventUtil
{
    public static QuotaEventRewardMasterInfo[] GetLadder(QuotaEventMasterInfo eventMaster) =>
        [.. MasterDataAccessor.QuotaEventRewardMasterData.GetRewards(eventMaster.RewardGroupId).OrderBy(static reward => reward.GoalCount)];

    public static ProgressParam CalcProgress(QuotaEventMasterInfo eventMaster, int currentCount)
    {
        var ladder = GetLadder(eventMaster);
        var next = Array.FindIndex(ladder, reward => currentCount < reward.GoalCount);
        return next >= 0
            ? new(eventMaster, ladder, ladder[next], next, currentCount)
            : new(eventMaster, ladder, null, ladder.Length - 1, ladder.LastOrDefault()?.GoalCount ?? 0);
    }

    /// <summary>Null when every goal was reached before.</summary>
    public static ProgressAnimationParam? CalcProgressAnimationParam(QuotaEventMasterInfo eventMaster, int previousCount, int currentCount)
    {
        var before = CalcProgress(eventMaster, previousCount);
        if (before.NextReward == null)
        {
            return null;
        }

        var steps = new List<ProgressAnimationParam.Step>();
        var addedRewards = new List<QuotaEventRewardMasterInfo>();
        var start = before.PreviousGoalCount;
        foreach (var (index, reward) in before.AllRewards.Index().Skip(before.ProgressIndex))
        {
            var goal = reward.GoalCount;
            steps.Add(new(index, goal - start, Math.Max(previousCount - start, 0), Math.Min(currentCount, goal) - start));
            if (currentCount < goal)
            {
                break;
            }

            addedRewards.Add(reward);
            start = goal;
        }

        return new(steps, addedRewards);
    }

    /// <summary>A place on the ladder. Beyond the last goal there is no next reward, and the last section is full.</summary>
    public sealed record ProgressParam(
        QuotaEventMasterInfo EventMaster,
        IReadOnlyList<QuotaEventRewardMasterInfo> AllRewards,
        QuotaEventRewardMasterInfo? NextReward,
        int ProgressIndex,
        int AccumulatedCurrentCount)
    {
        public int PreviousGoalCount => ProgressIndex > 0 ? AllRewards[ProgressIndex - 1].GoalCount : 0;

        public int ProgressNumerator => AccumulatedCurrentCount - PreviousGoalCount;

        public int ProgressDenominator => (NextReward?.GoalCount ?? AccumulatedCurrentCount) - PreviousGoalCount;

        public float Progress => NextReward == null ? 1f : Math.Clamp((float)ProgressNumerator / ProgressDenominator, 0f, 1f);
    }

    /// <summary>A step for each goal that is crossed, and one more that stops short of the next, if there is a next.</summary>
    public sealed record ProgressAnimationParam(
        IReadOnlyList<ProgressAnimationParam.Step> Steps, IReadOnlyList<QuotaEventRewardMasterInfo> AddedRewards)
    {
        /// <summary>The way through one section of the ladder.</summary>
        public sealed record Step(int ProgressIndex, int Denominator, int BeforeNumerator, int AfterNumerator)
        {
            public float BeforeProgress => (float)BeforeNumerator / Denominator;

            public float AfterProgress => (float)AfterNumerator / Denominator;
        }
    }
}
