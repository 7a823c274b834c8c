using System.Diagnostics.CodeAnalysis;

namespace Brindlecourt;

/// <summary>The gift of each calendar day, on two tracks: the days in an unbroken run, and all days on which the player came.</summary>
public sealed class UserLoginBonusDataAccessor
{
    private const int SeedCount = 10000;

    private readonly SavedTime _receivedTime = new(UserDataKey.LOGIN_BONUS_RECEIVED_TIME);
    private readonly UserDataObject<string> _bonusKey = new(UserDataKey.LOGIN_BONUS_CURRENT_KEY, "");
    private readonly UserDataObject<int> _totalCount = new(UserDataKey.LOGIN_BONUS_TOTAL_COUNT, 0);
    private readonly UserDataObject<int> _continuousCount = new(UserDataKey.LOGIN_BONUS_CONTINUOUS_COUNT, 0);
    private readonly UserDataObject<int> _seed = new(UserDataKey.LOGIN_BONUS_SEED, 0);

    public LoginBonusMasterInfo? CurrentBonusMaster =>
        _bonusKey.Value.Length == 0 ? null : MasterDataAccessor.LoginBonusMasterData.GetInfoByDictionary(_bonusKey.Value);

    public int ContinuousLoginCount => _continuousCount.Value;

    public int TotalLoginCount => _totalCount.Value;

    public bool CanOpenBonus(int currentUnixTime, [NotNullWhen(true)] out LoginBonusMasterInfo? loginBonusMasterToOpen)
    {
        loginBonusMasterToOpen = null;
        var storyKey = MasterDataAccessor.ConstMasterData.GetConstString("login_bonus_condition_story_key");
        if (UserDataAccessorManager.StoryProgressDataAccessor.IsStoryFinished(storyKey) && CalcElapsedDaysFromPreviousBonus(currentUnixTime) >= 1)
        {
            loginBonusMasterToOpen = CurrentBonusMaster is { } current && current.IsCurrent(currentUnixTime)
                ? current
                : MasterDataAccessor.LoginBonusMasterData.GetCurrentBonus(currentUnixTime);
        }

        return loginBonusMasterToOpen is not null;
    }

    public int CalcElapsedDaysFromPreviousBonus(int currentUnixTime) =>
        DateUtility.CountLocalDays(_receivedTime.GetEffectiveTime(currentUnixTime), currentUnixTime);

    /// <summary>Before a day is paid: sets back the tracks that are broken, finished or of another period.</summary>
    public void StartLoginBonus(int currentUnixTime, LoginBonusMasterInfo? loginBonusMaster) => SaveFileCache.SaveTogether(() =>
    {
        if (loginBonusMaster?.BonusId is not { } bonusId)
        {
            return;
        }

        if (bonusId == _bonusKey.Value)
        {
            ResetContinuousLoginCountIfNeeded(currentUnixTime, loginBonusMaster);
            ResetTotalLoginCountIfNeeded(loginBonusMaster);
            return;
        }

        _bonusKey.Update(bonusId);
        _receivedTime.Update(0);
        _totalCount.Update(0);
        StartNewRun();
    });

    public void ResetContinuousLoginCountIfNeeded(int currentUnixTime, LoginBonusMasterInfo loginBonusMaster)
    {
        if (CalcElapsedDaysFromPreviousBonus(currentUnixTime) > 1)
        {
            // With the old seed: staying away must be no way to other gifts.
            _continuousCount.Update(0);
        }
        else if (GetContinuousRewards(loginBonusMaster).All(reward => isReceiveContinuousLoginBonus(reward.Count)))
        {
            StartNewRun();
        }
    }

    public void ResetTotalLoginCountIfNeeded(LoginBonusMasterInfo loginBonusMaster)
    {
        if (TotalLoginCount >= MasterDataAccessor.TotalLoginBonusRewardMasterData.GetMaxDay(loginBonusMaster.BonusId ?? ""))
        {
            _totalCount.Update(0);
        }
    }

    public void ReceiveContinuousLoginBonus() => _continuousCount.Update(ContinuousLoginCount + 1);

    public void ReceiveTotalLoginBonus() => _totalCount.Update(TotalLoginCount + 1);

    public void UpdateReceivedTime(int currentUnixTime) => _receivedTime.Update(currentUnixTime);

    public bool isReceiveContinuousLoginBonus(int continuousCount) => ContinuousLoginCount >= continuousCount;

    /// <summary>The gift of every day of the run, from the first day on.</summary>
    public List<ContinuousLoginBonusRewardMasterInfo> DrawAllContinuousLoginBonuses(LoginBonusMasterInfo loginBonusMaster) =>
    [
        .. GetContinuousRewards(loginBonusMaster)
            .GroupBy(static reward => reward.Count)
            .OrderBy(static day => day.Key)
            .Select(day => DrawContinuousLoginBonus([.. day], day.Key)!),
    ];

    /// <summary>The same for a day as long as the run keeps its seed.</summary>
    public ContinuousLoginBonusRewardMasterInfo? DrawContinuousLoginBonus(
        IReadOnlyList<ContinuousLoginBonusRewardMasterInfo> candidates, int continuousCount)
    {
        if (candidates.Count <= 1)
        {
            return candidates.SingleOrDefault();
        }

        Chance.Seed(continuousCount + _seed.Value);
        return candidates.All(static reward => reward.Weight == 0)
            ? candidates[Chance.Range(0, candidates.Count)]
            : ProbabilityCalculator.DetermineByWeight(candidates, static reward => reward.Weight);
    }

    private static IEnumerable<ContinuousLoginBonusRewardMasterInfo> GetContinuousRewards(LoginBonusMasterInfo loginBonusMaster) =>
        MasterDataAccessor.ContinuousLoginBonusRewardMasterData.GetRewards(loginBonusMaster.BonusId ?? "");

    private void StartNewRun()
    {
        _continuousCount.Update(0);
        _seed.Update(Chance.Range(0, SeedCount));
    }
}
