using System.Globalization;

namespace Brindlecourt;

/// <summary>How often a film may be offered in each place, and when the timed offer is open.</summary>
public sealed class VideoRewardDataAccessor
{
    private const int DefaultWaitSeconds = 12 * 60 * 60;

    private readonly UserDataObject<int> _openedTime = new(UserDataKey.VIDEO_REWARD_OPEN_TIME, 0);
    private readonly UserDataObject<int> _nextOpenTime = new(UserDataKey.VIDEO_REWARD_NEXT_OPEN_TIME, 0);

    public enum IntervalType
    {
        /// <summary>Days of the player's calendar, of which today is one.</summary>
        WithinDays,

        /// <summary>Hours back from this moment.</summary>
        WithinHours,
    }

    public ViewHistory ViewHistoryAtPuzzleRetry { get; } = new(
        UserDataKey.VIDEO_REWARD_HISTORY_AT_PUZZLE_RETRY,
        GetLocalizedConst("video_reward_limit_at_puzzle_retry"),
        GetLocalizedConst("video_reward_at_puzzle_retry_within_hours"),
        GetLocalizedConst("video_reward_open_condition_stage_at_puzzle_retry"),
        IntervalType.WithinHours);

    public ViewHistory ViewHistoryAtLifeShortage { get; } = new(
        UserDataKey.VIDEO_REWARD_HISTORY_AT_LIFE_SHORTAGE,
        GetLocalizedConst("video_reward_limit_at_life_shortage"),
        GetLocalizedConst("video_reward_at_life_shortage_within_days"),
        GetLocalizedConst("video_reward_open_condition_stage_at_life_shortage"),
        IntervalType.WithinDays);

    public ViewHistory ViewHistoryAtSupportItemChance { get; } = new(
        UserDataKey.VIDEO_REWARD_HISTORY_AT_SUPPORT_ITEM_CHANCE,
        GetLocalizedConst("video_reward_limit_at_support_item_chance"),
        GetLocalizedConst("video_reward_at_support_item_chance_within_hours"),
        GetLocalizedConst("video_reward_open_condition_stage_at_support_item_chance"),
        IntervalType.WithinHours);

    private static ConstMasterData Consts => MasterDataAccessor.ConstMasterData;

    /// <param name="userId">Plays no part.</param>
    /// <param name="maxStageNo">The first stage that is not cleared.</param>
    /// <param name="lastPurchasedTime">A player who has just bought something is left in peace.</param>
    /// <param name="continuousFailCount">The tries of the stage that failed.</param>
    public bool CanOpenSupportItemChance(int userId, int maxStageNo, int lastPurchasedTime, int continuousFailCount)
    {
        var now = ServerTime.UnixTimeNow;
        return now - lastPurchasedTime > Consts.GetConstInt("video_reward_hide_sec_at_support_item_chance_for_paid_user", 0)
            && continuousFailCount >= Consts.GetConstInt("video_reward_condition_fail_count_at_support_item_chance", 0)
            && ViewHistoryAtSupportItemChance.CanOpenReward(now, maxStageNo);
    }

    /// <summary>Whether this player gets the timed offer at all.</summary>
    public bool IsSatisfiedCondition() =>
        UserDataAccessorManager.StoryProgressDataAccessor.IsStoryFinished(Consts.GetConstString("video_reward_condition_story_key"))
        && UserDataAccessorManager.ProfileDataAccessor.UserGroupId < Consts.GetConstInt("video_reward_condition_user_id", 0);

    /// <summary>Opens the timed offer when its wait is over, and answers whether it is open.</summary>
    public bool StartVideoRewardIfNeeded(int unixTime)
    {
        if (MasterDataAccessor.VideoRewardMasterData.Default is not { } master || !IsSatisfiedCondition())
        {
            return false;
        }

        if (_nextOpenTime.Value < unixTime)
        {
            _openedTime.Update(unixTime);
            _nextOpenTime.Update(unixTime + master.ActiveTime + master.IntervalMax);
            return true;
        }

        return unixTime < _openedTime.Value + master.ActiveTime;
    }

    /// <summary>The timed offer was taken.</summary>
    public void FinishVideoReward(int unixTime)
    {
        var master = MasterDataAccessor.VideoRewardMasterData.Default;
        _openedTime.Update(0);
        _nextOpenTime.Update(unixTime + (master is null ? DefaultWaitSeconds : Chance.Range(master.IntervalMin, master.IntervalMax)));
    }

    private static int GetLocalizedConst(string key) =>
        Consts.GetLocalizedConstInt(key, UserDataAccessorManager.ProfileDataAccessor.CurrentLanguage, 0);

    /// <summary>When the player has seen films in one place, saved as Unix times with commas between them.</summary>
    public sealed class ViewHistory : UserDataObject<string>
    {
        private readonly List<int> _history;
        private readonly int _limit;
        private readonly int _withIn;
        private readonly int _openConditionStage;
        private readonly IntervalType _intervalType;

        /// <summary>At most <paramref name="limit"/> views within <paramref name="withIn"/> days or hours.</summary>
        public ViewHistory(string saveKey, int limit, int withIn, int openConditionStage, IntervalType intervalType)
            : base(saveKey, "")
        {
            (_limit, _withIn, _openConditionStage, _intervalType) = (limit, withIn, openConditionStage, intervalType);
            _history = [.. Value.Split(',')
                .Select(static piece => int.TryParse(piece, CultureInfo.InvariantCulture, out var time) ? time : -1)
                .Where(static time => time >= 0)];
        }

        /// <param name="currentUnixTime">The server's time.</param>
        /// <param name="currentPuzzleStageNo">The first stage that is not cleared.</param>
        public bool CanOpenReward(int currentUnixTime, int currentPuzzleStageNo) =>
            currentPuzzleStageNo - 1 >= _openConditionStage && GetCount(currentUnixTime) < _limit;

        public int GetCount(int currentUnixTime)
        {
            var threshold = CalcThresholdTime(currentUnixTime);

            // A film seen while the date was wrong, far ahead, must not count until that date.
            return _withIn < 1 ? 0 : _history.Count(time => time >= threshold && time <= currentUnixTime);
        }

        public void AddCount(int currentUnixTime)
        {
            var threshold = CalcThresholdTime(currentUnixTime);
            _history.RemoveAll(time => time < threshold);
            _history.Add(currentUnixTime);
            Update(string.Join(',', _history));
        }

        public void Clear()
        {
            _history.Clear();
            Update("");
        }

        private int CalcThresholdTime(int currentUnixTime)
        {
            if (_intervalType == IntervalType.WithinHours)
            {
                return currentUnixTime - (_withIn * 3600);
            }

            var midnight = DateUtility.FromUnixTime(currentUnixTime).Date.AddDays(1 - _withIn);
            return (int)new DateTimeOffset(midnight, Time.Clock.LocalTimeZone.GetUtcOffset(midnight)).ToUnixTimeSeconds();
        }
    }
}
