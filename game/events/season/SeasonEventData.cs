namespace Brindlecourt;

/// <summary>
/// What one opening of the season window shows: the state of the last opening and that of now. Making it lets the next one count
/// from here.
/// </summary>
public sealed class SeasonEventData
{
    // Kept here as well: a season that ends under the open window empties the saved sets.
    private readonly HashSet<int> _receivedFreeLevels;
    private readonly HashSet<int> _receivedPaidLevels;

    public SeasonEventData(SeasonEventMasterInfo season)
    {
        EventMaster = season;
        (PreviousScore, CurrentScore) = (Season.PreviousScore, Season.CurrentScore);
        PreviousLevel = Levels.FindLevelFromPoint(PreviousScore, season.RewardGroupId);
        CurrentLevel = Levels.FindLevelFromPoint(CurrentScore, season.RewardGroupId);
        RewardMasters = Levels.FindRewards(season.RewardGroupId)
            ?? throw new InvalidDataException($"The season {season.EventKey} has no levels in group {season.RewardGroupId}.");
        (IsPreviouslyGoldTicketActivated, IsGoldTicketActivated) = (Season.IsPreviouslyGoldTicketActivated, Season.IsGoldTicketActivated);
        Season.SyncPreviousParams();
        BonusTreasures = MasterDataAccessor.SeasonEventBonusTreasureMasterData.FindRewards(season.BonusGroupId);
        _receivedFreeLevels = [.. RewardMasters.Select(static row => row.Level).Where(Season.HasReceivedFreeReward)];
        _receivedPaidLevels = [.. RewardMasters.Select(static row => row.Level).Where(Season.HasReceivedPaidReward)];
    }

    public SeasonEventMasterInfo EventMaster { get; }

    public int PreviousScore { get; }

    public int CurrentScore { get; }

    public int PreviousLevel { get; }

    public int CurrentLevel { get; }

    public bool IsPreviouslyGoldTicketActivated { get; }

    /// <summary>Also true for a reserved ticket that is used up on a season which has ended.</summary>
    public bool IsGoldTicketActivated { get; private set; }

    public bool IsGoldTicketReserved => Season.IsGoldTicketReserved;

    public IReadOnlyList<SeasonEventRewardMasterInfo> RewardMasters { get; }

    public IReadOnlyList<SeasonEventBonusTreasureMasterInfo> BonusTreasures { get; }

    public int MaxLevel => RewardMasters[^1].Level;

    public bool HasLevelUp => PreviousLevel < CurrentLevel;

    public bool IsCleared => CurrentLevel == MaxLevel;

    public bool IsClearedPreviously => PreviousLevel == MaxLevel;

    private static UserSeasonEventDataAccessor Season => UserDataAccessorManager.SeasonEventDataAccessor;

    private static SeasonEventRewardMasterData Levels => MasterDataAccessor.SeasonEventRewardMasterData;

    /// <summary>For this window only; the saved ticket stays as it is.</summary>
    public void ActivateGoldTicket() => IsGoldTicketActivated = true;

    public int FindLevelIndexInRewards(int level) => Math.Min(RewardMasters.TakeWhile(row => row.Level != level).Count(), RewardMasters.Count - 1);

    public bool HasReceivedFreeReward(int level) => _receivedFreeLevels.Contains(level);

    public bool HasReceivedPaidReward(int level) => _receivedPaidLevels.Contains(level);

    public bool CanReceiveFreeReward(int level, bool usePreviousLevel) => level <= (usePreviousLevel ? PreviousLevel : CurrentLevel);

    public bool CanReceivePaidReward(int level, bool usePreviousLevel) => IsGoldTicketActivated && CanReceiveFreeReward(level, usePreviousLevel);

    public void ReceiveFreeReward(int level)
    {
        _receivedFreeLevels.Add(level);
        Season.ReceiveFreeReward(level);
    }

    public void ReceivePaidReward(int level)
    {
        _receivedPaidLevels.Add(level);
        Season.ReceivePaidReward(level);
    }

    /// <summary>From the last level on, the last section stays full.</summary>
    public SeasonEventSection CalcScoreInSection(int points)
    {
        if (Levels.FindCurrentLevel(points, EventMaster.RewardGroupId) is not { } current)
        {
            return new SeasonEventSection(0, 1);
        }

        if (Levels.FindNextLevel(points, EventMaster.RewardGroupId) is { } next)
        {
            return new SeasonEventSection(points - current.RequiredPoint, next.RequiredPoint - current.RequiredPoint);
        }

        var size = current.RequiredPoint - (Levels.Find(current.Level - 1, EventMaster.RewardGroupId)?.RequiredPoint ?? 0);
        return new SeasonEventSection(size, size);
    }

    /// <summary>The last level, once that is reached.</summary>
    public SeasonEventRewardMasterInfo GetNextLevel(int points) => Levels.FindNextLevel(points, EventMaster.RewardGroupId) ?? RewardMasters[^1];

    public bool IsBonusTreasureStarted() => IsGoldTicketActivated && Season.IsCleared(EventMaster);

    public bool CanReceiveBonusTreasure() => Season.CanReceiveBonusTreasure(EventMaster);

    public SeasonEventSection CalcBonusTreasureProgress(int points) =>
        new(Math.Max(0, Math.Min(points - RewardMasters[^1].RequiredPoint, EventMaster.RequiredBonusScore)), EventMaster.RequiredBonusScore);

    /// <summary>Takes the points for one treasure and draws it. The caller grants it.</summary>
    public SeasonEventBonusTreasureMasterInfo? ReceiveBonusReward()
    {
        if (!CanReceiveBonusTreasure())
        {
            return null;
        }

        Season.ReceiveBonusTreasure(EventMaster);
        return BonusTreasures.ElementAtOrDefault(Chance.Range(0, BonusTreasures.Count));
    }
}

/// <summary>So many points of those that the next level, or the next treasure, asks for.</summary>
public readonly record struct SeasonEventSection(int Score, int Size)
{
    public float Progress => Size > 0 ? (float)Score / Size : 1f;

    public SeasonEventSection Empty => this with { Score = 0 };

    public SeasonEventSection Full => this with { Score = Size };
}
