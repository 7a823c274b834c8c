/*
 * Names the places of the saved values: the text of a constant is what SaveFileCache takes as key,
 * and the attribute on it tells which type lies there. Nothing runs here. An owner such as
 * UserAppVersion hands a constant to its base class and is from then on bound to that text. The
 * compiler does not compare the attribute with the type argument of the owner's UserDataObject, so
 * whoever changes one must change the other. Some keys are only put together at run time and are
 * not listed: SavedTime appends "_BroughtForward", EnumFlagDataObject an underscore and the
 * member's name.
 */
namespace Brindlecourt;

/// <summary>
/// The keys of the save file with the type of their values. Files and servers hold them, so not a letter may change. Some are
/// the beginning of a family: their owner appends the name of an item, a room, an event.
/// </summary>
public static class UserDataKey
{
    /// <summary>
    /// A const is a field, which is the one target that the attribute allows. The compiler copies
    /// its text into each assembly that uses it, so after a change all of them must be built anew,
    /// or one value would be looked for under two texts.
    /// </summary>
    [SaveValueType(typeof(string))] public const string USER_NAME = "UserName";
    [SaveValueType(typeof(string))] public const string USER_PASSWORD = "UserPassword";
    [SaveValueType(typeof(int))] public const string USER_ID = "UserId";
    /// <summary>
    /// The text is shorter than the constant's name, and other lines below differ from theirs too.
    /// Do not bring them into line: KeyExists looks for the exact text, so what is saved under
    /// "Language" would no longer be found.
    /// </summary>
    [SaveValueType(typeof(string))] public const string USER_LANGUAGE = "Language";
    [SaveValueType(typeof(string))] public const string INQUIRY_CODE = "InquiryCode";
    [SaveValueType(typeof(int))] public const string USER_CREATED_AT = "UserCreatedAt";
    [SaveValueType(typeof(int))] public const string USER_PLAY_SEC = "UserPlaySec";
    [SaveValueType(typeof(int))] public const string USER_PLAY_DAYS = "UserPlayDays";
    [SaveValueType(typeof(int))] public const string USER_LAST_QUIT_DATE = "UserLastQuitDate";
    [SaveValueType(typeof(int))] public const string USER_QUIT_DATE_BEFORE_ABSENCE = "UserQuitDateBeforeAbsence";
    [SaveValueType(typeof(int))] public const string USER_TOTAL_PURCHASED_YEN = "UserTotalPurchasedYen";
    [SaveValueType(typeof(string))] public const string USER_DEVICE_INFO = "UserDeviceInfo";
    [SaveValueType(typeof(string))] public const string USER_OS_INFO = "UserOSInfo";
    /// <summary>
    /// The constructor of UserAppVersion first reads this value as the previous version and then
    /// writes the running one over it. After a step from 1.2 to 1.3 the first object therefore sees
    /// 1.2 and reports an update, while a second one made later finds 1.3 and reports none.
    /// </summary>
    [SaveValueType(typeof(string))] public const string USER_APP_VERSION = "UserAppVersion";
    [SaveValueType(typeof(int))] public const string MANUAL_BACKUP_REMIND = "ManualBackupRemind";
    [SaveValueType(typeof(string))] public const string USER_HAVING_PROFILE_ICON = "UserHavingProfileIcons";
    /// <summary>
    /// The text begins with "Use", not "User", so a search of a save file for "User" passes it by.
    /// </summary>
    [SaveValueType(typeof(int))] public const string USER_CURRENT_PROFILE_ICON = "UseCurrentProfileIcon";
    [SaveValueType(typeof(string))] public const string USER_NEW_PROFILE_ICONS = "UserNewProfileIcons";
    [SaveValueType(typeof(int))] public const string USER_LAST_PURCHASED_AT = "UserLastPurchasedAt";
    /// <summary>
    /// Declared as an int although the name sounds like yes or no, so a FlagUserDataObject, which
    /// saves a bool, does not fit it.
    /// </summary>
    [SaveValueType(typeof(int))] public const string USER_AGE_CONFIRMED = "UserAgeConfirmed";
    [SaveValueType(typeof(int))]
    public const string USER_CONFIRMED_TERMS_OF_SERVICE_VERSION = "UserConfirmedTermsOfServiceVersion";

    [SaveValueType(typeof(int))] public const string CHARGES_COIN_FREE = "ChargesCoinFree";
    [SaveValueType(typeof(int))] public const string CHARGES_COIN_PAID = "ChargesCoinPaid";
    [SaveValueType(typeof(int))] public const string STORY_COST_STAR = "StoryCostStar";

    /// <summary>
    /// Look at the owner before writing a number here by hand. In a StaminaDataObject the int is a
    /// moment and not a count: with 1800 seconds for each life and 100000 saved, there are 2 lives
    /// at 103600. A saved 2 would be a moment long past, and so mean full lives.
    /// </summary>
    [SaveValueType(typeof(int))] public const string PUZZLE_LIFE_HEART = "PuzzleLifeHeart";
    [SaveValueType(typeof(int))] public const string INFINITE_HEART_TIME = "RankingInfiniteHeartTime";

    [SaveValueType(typeof(int))] public const string SUPPORT_ITEM_POSSESSION_NUM = "SupportItemPossessionNum";
    [SaveValueType(typeof(int))] public const string SUB_ITEM_POSSESSION_NUM = "SubItemPossessionNum";
    [SaveValueType(typeof(int))] public const string INFINITE_SUPPORT_ITEM = "InfiniteSupportItem";

    /// <summary>
    /// VolumeSetting saves this type. It clamps what it stores, so a change from 0.5 to 1.4 is
    /// saved as 1, and it skips a change of 0.00001 or less.
    /// </summary>
    [SaveValueType(typeof(float))] public const string BGM_VOLUME_SETTING = "BGMVolumeSetting";
    [SaveValueType(typeof(float))] public const string SE_VOLUME_SETTING = "SEVolumeSetting";

    /// <summary>
    /// On or off has a key of its own, so saving it leaves the number of the volume as it was.
    /// </summary>
    [SaveValueType(typeof(bool))] public const string SE_ACTIVE_SETTING = "SEActiveSetting";
    [SaveValueType(typeof(bool))] public const string BGM_ACTIVE_SETTING = "BGMActiveSetting";

    [SaveValueType(typeof(bool))] public const string VIBRATION_SETTING = "VibrationSetting";
    [SaveValueType(typeof(bool))] public const string NOTIFICATION_SETTING = "NotificationSetting";
    [SaveValueType(typeof(int))] public const string POWER_SAVING_MODE_SETTING = "PowerSavingModeSetting";

    [SaveValueType(typeof(int))] public const string CURRENT_PUZZLE_STAGE_NO = "CurrentPuzzleStageNo";
    [SaveValueType(typeof(int))] public const string EXTRA_PUZZLE_STAGE_NO = "ExtraPuzzleStageNo";
    [SaveValueType(typeof(int))] public const string PUZZLE_TRIED_NUM = "PuzzleTriedNum";
    [SaveValueType(typeof(int))] public const string CURRENT_PUZZLE_BGM_NO = "CurrentPuzzleBGMNo";
    [SaveValueType(typeof(bool))] public const string PUZZLE_BASIC_OPERATION_TUTORIAL_FLAG = "PuzzleBasicOperationTutorialFlag";
    /// <summary>
    /// Under an EnumFlagDataObject such a text is only the beginning: a member called Bomb would be
    /// saved as "PuzzlePieceTutorialFlag_Bomb". Renaming the member then loses its flag just as a
    /// change of this text would.
    /// </summary>
    [SaveValueType(typeof(bool))] public const string PUZZLE_PIECE_TUTORIAL_FLAG = "PuzzlePieceTutorialFlag";
    [SaveValueType(typeof(bool))] public const string PUZZLE_ETC_GIMMICK_TUTORIAL_FLAG = "PuzzleEtcGimmickTutorialFlag";
    [SaveValueType(typeof(int))] public const string PUZZLE_LIFE_PENALTY_DATA = "PuzzleLifePenaltyData";
    [SaveValueType(typeof(int))] public const string PUZZLE_PLAY_MODE = "PuzzlePlayMode";

    [SaveValueType(typeof(int))] public const string PUZZLE_AD_FLAG = "PuzzleAdFlag";

    /// <summary>
    /// Where a UserDataFamily holds the values, its getSaveKey makes the whole key, and GetOrLoad
    /// asks for exactly that one. With another beginning it would return null for items that the
    /// player has already saved.
    /// </summary>
    [SaveValueType(typeof(int))] public const string STORY_PROGRESS = "StoryProgress";
    [SaveValueType(typeof(string))] public const string JUST_FINISHED_STORY = "JustFinishedStory";
    [SaveValueType(typeof(bool))] public const string STORY_REWARD = "StoryReward";
    [SaveValueType(typeof(int))] public const string ROOM_UNLOCK = "RoomUnlock";

    /// <summary>
    /// This text is also the beginning of the next two. Appending a bare name to it can hit them:
    /// "Modified" would give "MyRoomModified", which holds a bool and not a string. A separator
    /// such as an underscore avoids that.
    /// </summary>
    [SaveValueType(typeof(string))] public const string MY_ROOM = "MyRoom";
    [SaveValueType(typeof(bool))] public const string MY_ROOM_MODIFIED = "MyRoomModified";
    [SaveValueType(typeof(int))] public const string MY_ROOM_OBJECT = "MyRoomObj";

    [SaveValueType(typeof(int))] public const string STORY_COST_GROUP = "StoryCostGroup";
    [SaveValueType(typeof(string))] public const string STORY_COST_COMPENSATION_STORY_KEY = "StoryCostCompensationStoryKey";

    [SaveValueType(typeof(int))] public const string RANKING_EVENT_SCORE = "RankingEventScore";
    [SaveValueType(typeof(string))] public const string RANKING_EVENT_KEY = "RankingEventKey";
    /// <summary>
    /// An int here, while EXTRA_RANKING_REWARD_RECEIVED is a bool. Code for one of them cannot
    /// serve the other by changing the key alone.
    /// </summary>
    [SaveValueType(typeof(int))] public const string RANKING_REWARD_RECEIVED = "RankingRewardReceived";
    [SaveValueType(typeof(int))] public const string RANKING_GROUP_ID = "RankingGroupId";
    [SaveValueType(typeof(int))] public const string RANKING_EVENT_LEAGUE_ID = "RankingEventLeagueId";
    [SaveValueType(typeof(int))] public const string RANKING_EVENT_RANK = "RankingEventRank";
    [SaveValueType(typeof(int))] public const string RANKING_EVENT_JOIN_COUNT = "RankingEventJoinCount";
    [SaveValueType(typeof(string))] public const string RANKING_EVENT_LANGUAGE = "RankingEventLanguage";

    [SaveValueType(typeof(int))] public const string CONTINUOUS_CLEAR_EVENT_SCORE = "ContinuousClearEventScore";

    [SaveValueType(typeof(int))] public const string EXTRA_RANKING_EVENT_SCORE = "ExtraRankingEventScore";
    [SaveValueType(typeof(string))] public const string EXTRA_RANKING_EVENT_KEY = "ExtraRankingEventKey";
    [SaveValueType(typeof(bool))] public const string EXTRA_RANKING_REWARD_RECEIVED = "ExtraRankingRewardReceived";
    [SaveValueType(typeof(int))] public const string EXTRA_RANKING_EVENT_RANK = "ExtraRankingEventRank";
    [SaveValueType(typeof(int))] public const string EXTRA_RANKING_EVENT_JOIN_COUNT = "ExtraRankingEventJoinCount";

    /// <summary>
    /// The text has no word for AUTO. In a raw save file only the "Manual" in the next key tells
    /// the two apart.
    /// </summary>
    [SaveValueType(typeof(int))] public const string AUTO_LAST_BACKUP_TIMESTAMP = "LastBackUpTimeStamp";
    [SaveValueType(typeof(int))] public const string MANUAL_LAST_BACKUP_TIMESTAMP = "LastManualBackUpTimeStamp";
    [SaveValueType(typeof(string))] public const string MIGRATION_CODE = "MigrationCode";

    /// <summary>
    /// The type says nothing about the form inside the text. An IdSetDataObject reads "7,x,12" as 7
    /// and 12, and its next write drops the x for good, so a text with keys that are not numbers
    /// needs a KeySetDataObject.
    /// </summary>
    [SaveValueType(typeof(string))] public const string OPENED_NOTICE_IDS = "OpenedNoticeIds";
    [SaveValueType(typeof(int))] public const string OPENED_LATEST_NOTICE_DATE = "OpenedLatestNoticeDate";

    [SaveValueType(typeof(string))] public const string PRESENT_RECEIVE_HISTORY = "PresentReceiveHistories";

    [SaveValueType(typeof(string))] public const string PURCHASE_GRANTED_ORDERS = "PurchaseGrantedOrders";
    [SaveValueType(typeof(string))] public const string PURCHASE_UNRECORDED_ORDERS = "PurchaseUnrecordedOrders";

    [SaveValueType(typeof(int))] public const string BANK_STORED_COIN_AMOUNT = "BankStoredCoinAmount";
    [SaveValueType(typeof(int))] public const string BANK_PURCHASED_COIN_AMOUNT = "BankPurchasedCoinAmount";
    /// <summary>
    /// "Current" stands in different places in names and texts: this one is "BankTermId", while
    /// BANK_STATE is "BankCurrentState". The SALE keys do the same.
    /// </summary>
    [SaveValueType(typeof(int))] public const string BANK_CURRENT_TERM_ID = "BankTermId";
    /// <summary>
    /// If a SavedTime holds this key, the file also has "BankEndTime_BroughtForward" with the
    /// substitute moment. Code that copies or deletes the entry by its key must then take both.
    /// </summary>
    [SaveValueType(typeof(int))] public const string BANK_SCHEDULED_END_TIME = "BankEndTime";
    [SaveValueType(typeof(int))] public const string BANK_SCHEDULED_REOPEN_TIME = "BankReopenTime";
    [SaveValueType(typeof(int))] public const string BANK_LAST_RECEIVED_TERM_ID = "BankReceivedTermId";
    [SaveValueType(typeof(int))] public const string BANK_STATE = "BankCurrentState";
    [SaveValueType(typeof(bool))] public const string BANK_MAX_NOTI_SHOWN = "BankMaxNotiShown";

    [SaveValueType(typeof(int))] public const string SALE_CURRENT_TERM_ID = "SaleTermId";
    [SaveValueType(typeof(int))] public const string SALE_SCHEDULED_END_TIME = "SaleEndTime";
    [SaveValueType(typeof(int))] public const string SALE_SCHEDULED_REOPEN_TIME = "SaleReopenTime";
    [SaveValueType(typeof(int))] public const string SALE_LAST_PURCHASED_TERM_ID = "SaleLastPurchasedTermId";
    [SaveValueType(typeof(int))] public const string SALE_STATE = "SaleCurrentState";
    /// <summary>
    /// A date as a string, unlike USER_LAST_QUIT_DATE, which is an int, so the two cannot be
    /// compared as they are stored.
    /// </summary>
    [SaveValueType(typeof(string))] public const string SALE_LAST_DAILY_NOTI_DATE = "SaleLastDailyNotiDate";

    [SaveValueType(typeof(bool))] public const string TUTORIAL_FINISH_FLAG = "TutorialFinishFlag";

    [SaveValueType(typeof(int))] public const string VIDEO_REWARD_OPEN_TIME = "VideoRewardOpenTime";
    [SaveValueType(typeof(int))] public const string VIDEO_REWARD_NEXT_OPEN_TIME = "VideoRewardNextOpenTime";
    [SaveValueType(typeof(string))] public const string VIDEO_REWARD_HISTORY_AT_PUZZLE_RETRY = "VideoRewardHistoryAtPuzzleRetry";
    [SaveValueType(typeof(string))]
    public const string VIDEO_REWARD_HISTORY_AT_LIFE_SHORTAGE = "VideoRewardHistoryAtLifeShortage";
    [SaveValueType(typeof(string))]
    public const string VIDEO_REWARD_HISTORY_AT_SUPPORT_ITEM_CHANCE = "VideoRewardHistoryAtSupportItemChance";

    [SaveValueType(typeof(string))] public const string DAILY_BONUS_RECEIVED_ITEMS = "DailyBonusReceivedItems";
    [SaveValueType(typeof(string))] public const string DAILY_BONUS_CURRENT_KEY = "DailyBonusCurrentKey";
    [SaveValueType(typeof(int))] public const string DAILY_BONUS_RECEIVED_TIME = "DailyBonusReceivedTime";

    [SaveValueType(typeof(int))] public const string COME_BACK_BONUS_RECEIVED_TIME = "ComeBackBonusReceivedTime";

    [SaveValueType(typeof(string))] public const string SPECIAL_SALE_PURCHASED_ID = "SpecialSalePurchasedId";
    [SaveValueType(typeof(string))] public const string SPECIAL_SALE_CURRENT_PURCHASING_ID = "SpecialSaleCurrentPurchasingId";
    [SaveValueType(typeof(string))] public const string SPECIAL_SALE_LAST_DAILY_NOTI_DATE = "SpecialSaleLastDailyNotiDate";

    [SaveValueType(typeof(string))] public const string AB_TEST_GROUP_ID = "ABTestGroupId";
    /// <summary>
    /// A string and not a bool, and its text leaves out INITIAL.
    /// </summary>
    [SaveValueType(typeof(string))] public const string AB_TEST_RECEIVED_INITIAL_LIFE_BONUS = "ABTestReceivedLifeBonus";

    [SaveValueType(typeof(string))] public const string BALLOON_EVENT_CURRENT_ID = "BalloonEventCurrentId";
    /// <summary>
    /// The next key begins with this whole text, so picking entries by StartsWith would take
    /// "BalloonEventLifeZeroTime" along.
    /// </summary>
    [SaveValueType(typeof(int))] public const string BALLOON_EVENT_LIFE = "BalloonEventLife";
    [SaveValueType(typeof(int))] public const string BALLOON_EVENT_LIFE_ZERO_TIME = "BalloonEventLifeZeroTime";
    [SaveValueType(typeof(int))] public const string BALLOON_EVENT_RECEIVED_REWARD = "BalloonEventReceivedReward";
    [SaveValueType(typeof(int))] public const string BALLOON_EVENT_CONTINUOUS_CLEAR_COUNT = "BalloonEventContinuousClearCount";
    [SaveValueType(typeof(int))] public const string BALLOON_EVENT_TRIED_NUM = "BalloonEventTriedNum";

    [SaveValueType(typeof(string))] public const string LOGIN_BONUS_CURRENT_KEY = "LoginBonusCurrentKey";
    [SaveValueType(typeof(int))] public const string LOGIN_BONUS_RECEIVED_TIME = "LoginBonusReceivedTime";
    [SaveValueType(typeof(int))] public const string LOGIN_BONUS_TOTAL_COUNT = "LoginBonusTotalCount";
    [SaveValueType(typeof(int))] public const string LOGIN_BONUS_CONTINUOUS_COUNT = "LoginBonusContinuousCount";
    [SaveValueType(typeof(int))] public const string LOGIN_BONUS_SEED = "LoginBonusSeed";

    /// <summary>
    /// Key and score are two entries. Two calls of SaveFileCache.Save are two writes, and a program
    /// killed between them leaves one new and the other old. Inside SaveTogether both reach the
    /// file in one write.
    /// </summary>
    [SaveValueType(typeof(string))] public const string QUOTA_EVENT_CURRENT_KEY = "QuotaEventCurrentKey";
    [SaveValueType(typeof(int))] public const string QUOTA_EVENT_SCORE = "QuotaEventScore";

    [SaveValueType(typeof(string))] public const string SEASON_EVENT_CURRENT_KEY = "SeasonEventCurrentKey";
    [SaveValueType(typeof(int))] public const string SEASON_EVENT_SCORE = "SeasonEventScore";
    [SaveValueType(typeof(string))] public const string SEASON_EVENT_RECEIVED_FREE_ITEMS = "SeasonEventReceivedFreeItems";
    [SaveValueType(typeof(string))] public const string SEASON_EVENT_RECEIVED_PAID_ITEMS = "SeasonEventReceivedPaidItems";
    /// <summary>
    /// The next key begins with this text as well, so compare whole keys here.
    /// </summary>
    [SaveValueType(typeof(int))] public const string SEASON_EVENT_GOLD_TICKET = "SeasonEventGoldTicket";
    [SaveValueType(typeof(int))] public const string SEASON_EVENT_GOLD_TICKET_RESERVATION = "SeasonEventGoldTicketReservation";
    /// <summary>
    /// An entry is known by its text alone. A new key therefore needs a text that no other line
    /// holds, or two owners would write over each other's value.
    /// </summary>
    [SaveValueType(typeof(bool))] public const string SEASON_EVENT_TUTORIAL_FINISHED = "SeasonEventTutorialFinished";
}
