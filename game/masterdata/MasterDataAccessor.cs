/*
 * Hands out the game's tables, reading each from its file on first use and keeping it under its
 * type. A table property calls GetOrLoad, which picks the file name, and Load then tries the
 * downloaded file before the built-in one. Story texts take the same path through Load but are
 * kept by room key. Kept tables are not compared with the current language or data version, so
 * ClearCache has to run after either changes.
 */
namespace Brindlecourt;

/// <summary>All tables of the game. Each is read when it is first asked for, and again after <see cref="ClearCache"/>.</summary>
public static class MasterDataAccessor
{
    /// <summary>
    /// ClearCache passes over these types, but only what has been read is kept: if the tutorials
    /// are first asked for after a clear, they come from the newer data.
    /// </summary>
    private static readonly Type[] KeptTables =
        [typeof(TutorialMasterData), typeof(SpecialSaleMasterData), typeof(SpecialSaleItemMasterData)];

    /// <summary>
    /// ClearCache leaves this object alone. MasterDataArchiver.UnZip resets the version through
    /// this property and Load consults it here too, so both work on the same object.
    /// </summary>
    public static MasterDataVersion MasterDataVersion => ThisRun.MasterDataVersion ??= new MasterDataVersion();

    /// <summary>
    /// The tables behind these properties are never null, though they may be empty. A caller that
    /// holds one across ClearCache goes on seeing the old rows, so ask the property again instead
    /// of storing its result.
    /// </summary>
    public static RoomMasterData RoomMaster => GetOrLoad<RoomMasterData>();
    public static CharacterMasterData CharacterMaster => GetOrLoad<CharacterMasterData>();
    public static StoryConditionMasterData StoryConditionMaster => GetOrLoad<StoryConditionMasterData>();
    public static StoryRewardMasterData StoryRewardMaster => GetOrLoad<StoryRewardMasterData>();
    public static ConstMasterData ConstMasterData => GetOrLoad<ConstMasterData>();
    public static StringMasterData StringMasterData => GetOrLoad<StringMasterData>();
    public static RoomCharacterMasterData RoomCharacterMasterData => GetOrLoad<RoomCharacterMasterData>();
    public static InhibitedWordMasterData InhibitedWordMasterData => GetOrLoad<InhibitedWordMasterData>();
    public static RankingEventMasterData RankingEventMasterData => GetOrLoad<RankingEventMasterData>();
    public static RankingEventRewardMasterData RankingEventRewardMasterData => GetOrLoad<RankingEventRewardMasterData>();
    public static RankingEventLeagueMasterData RankingEventLeagueMasterData => GetOrLoad<RankingEventLeagueMasterData>();
    public static ContinuousClearBonusMasterData ContinuousClearBonus => GetOrLoad<ContinuousClearBonusMasterData>();
    public static ContinuousClearEventMasterData ContinuousClearEvent => GetOrLoad<ContinuousClearEventMasterData>();
    public static IapMasterData IapMasterData => GetOrLoad<IapMasterData>();
    public static ShopMasterData ShopMasterData => GetOrLoad<ShopMasterData>();
    public static SaleMasterData SaleMasterData => GetOrLoad<SaleMasterData>();
    public static PuzzleMasterData PuzzleMasterData => GetOrLoad<PuzzleMasterData>();
    public static TutorialMasterData TutorialMasterData => GetOrLoad<TutorialMasterData>();
    public static VideoRewardMasterData VideoRewardMasterData => GetOrLoad<VideoRewardMasterData>();
    public static DailyBonusMasterData DailyBonusMasterData => GetOrLoad<DailyBonusMasterData>();
    public static DailyBonusItemMasterData DailyBonusItemMasterData => GetOrLoad<DailyBonusItemMasterData>();
    public static ItemProductMasterData ItemProductMasterData => GetOrLoad<ItemProductMasterData>();
    public static ProfileIconMasterData ProfileIconMasterData => GetOrLoad<ProfileIconMasterData>();
    public static ComeBackBonusMasterData ComeBackBonusMasterData => GetOrLoad<ComeBackBonusMasterData>();
    public static ComeBackBonusItemMasterData ComeBackBonusItemMasterData => GetOrLoad<ComeBackBonusItemMasterData>();
    public static SpecialSaleMasterData SpecialSaleMasterData => GetOrLoad<SpecialSaleMasterData>();
    public static SpecialSaleItemMasterData SpecialSaleItemMasterData => GetOrLoad<SpecialSaleItemMasterData>();
    public static ABTestMasterData ABTestMasterData => GetOrLoad<ABTestMasterData>();
    public static ExtraRankingMasterData ExtraRankingMasterData => GetOrLoad<ExtraRankingMasterData>();
    public static ExtraRankingRewardMasterData ExtraRankingRewardMasterData => GetOrLoad<ExtraRankingRewardMasterData>();
    public static BalloonEventMasterData BalloonEventMasterData => GetOrLoad<BalloonEventMasterData>();
    public static BalloonEventRewardMasterData BalloonEventRewardMasterData => GetOrLoad<BalloonEventRewardMasterData>();
    public static LoginBonusMasterData LoginBonusMasterData => GetOrLoad<LoginBonusMasterData>();
    public static TotalLoginBonusRewardMasterData TotalLoginBonusRewardMasterData => GetOrLoad<TotalLoginBonusRewardMasterData>();
    public static ContinuousLoginBonusRewardMasterData ContinuousLoginBonusRewardMasterData =>
        GetOrLoad<ContinuousLoginBonusRewardMasterData>();
    public static QuotaEventMasterData QuotaEventMasterData => GetOrLoad<QuotaEventMasterData>();
    public static QuotaEventRewardMasterData QuotaEventRewardMasterData => GetOrLoad<QuotaEventRewardMasterData>();
    public static SeasonEventMasterData SeasonEventMasterData => GetOrLoad<SeasonEventMasterData>();
    public static SeasonEventRewardMasterData SeasonEventRewardMasterData => GetOrLoad<SeasonEventRewardMasterData>();
    public static SeasonEventClearPointMasterData SeasonEventClearPointMasterData => GetOrLoad<SeasonEventClearPointMasterData>();
    public static SeasonEventBonusTreasureMasterData SeasonEventBonusTreasureMasterData =>
        GetOrLoad<SeasonEventBonusTreasureMasterData>();

    /// <summary>
    /// Found by reflection over the public properties, so a new table property joins by itself.
    /// Only the declared types are looked at; no getter runs and no table is loaded.
    /// CurrentLanguage drops out as a string, and the story texts are missing because a method
    /// hands them out.
    /// </summary>
    public static IEnumerable<Type> TableTypes =>
        typeof(MasterDataAccessor).GetProperties().Select(static table => table.PropertyType).Where(typeof(IMasterDataLoader).IsAssignableFrom);

    /// <summary>The machine's while the player's data cannot be read, and for a stored language that has no tables.</summary>
    public static string CurrentLanguage =>
        SaveFileCache.IsLoaded && UserDataAccessorManager.ProfileDataAccessor.CurrentLanguage is ("ja" or "en") and var language
            ? language
            : DeviceInfo.Language;

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>
    /// The key is the room alone, without the language. A room first read in "ja" keeps its "ja"
    /// rows even when CurrentLanguage has become "en", until ClearCache empties the dictionary.
    /// </summary>
    public static StoryBodyMasterData GetOrLoadStoryBodyMaster(string roomKey)
    {
        if (!ThisRun.StoryBodyMasters.TryGetValue(roomKey, out var table))
        {
            // Calls Load directly because one type stands for many files here. Under GetOrLoad,
            // which keeps one table per type, the first room read would answer for all others.
            table = Load<StoryBodyMasterData>(MasterDataPath.GetStoryBodyMasterFileName(roomKey, CurrentLanguage));
            ThisRun.StoryBodyMasters[roomKey] = table;
        }

        return table;
    }

    /// <summary>
    /// Lets the tables be read anew, from newer data or in another language. Tutorials and special sales stay as first read
    /// until the program ends.
    /// </summary>
    public static void ClearCache()
    {
        // Except reads the keys lazily while the loop removes entries. That works because
        // Dictionary.Remove leaves running enumerators valid; adding an entry inside this loop
        // would make it throw.
        foreach (var type in ThisRun.Tables.Keys.Except(KeptTables))
        {
            ThisRun.Tables.Remove(type);
        }

        ThisRun.StoryBodyMasters.Clear();
    }

    private static T GetOrLoad<T>() where T : class, IMasterDataLoader, new()
    {
        if (!ThisRun.Tables.TryGetValue(typeof(T), out var table))
        {
            // The marker interface alone decides whether the language goes into the file name. The
            // language is asked for only at this read, so a table holds one language at a time.
            table = Load<T>(typeof(T).IsAssignableTo(typeof(ILocalizedMasterData))
                ? MasterDataPath.GetLocalizedMasterFileName(typeof(T), CurrentLanguage)
                : MasterDataPath.GetMasterFileName(typeof(T)));
            // Stored even if no file could be read, so an empty table is not tried again, nor its
            // warnings repeated, at each access.
            ThisRun.Tables[typeof(T)] = table;
        }

        // The cast holds because this method is the only writer of Tables and files each table
        // under its own T.
        return (T)table;
    }

    private static T Load<T>(string fileName) where T : IMasterDataLoader, new()
    {
        var table = new T();
        if (!MasterDataVersion.ShouldUseLocalMasterData)
        {
            // MasterData assigns its rows only after all checks have passed. A failed attempt thus
            // leaves the table empty, and the same object can go on to the built-in file.
            if (table.LoadFromPath(MasterDataPath.GetDownloadedPath(fileName)))
            {
                return table;
            }

            Log.Warning($"The downloaded {fileName} is missing or damaged. The built-in one takes its place.");
        }

        // Failure here is logged, not thrown, and callers get a table without rows. On an empty
        // ConstMasterData, for example, GetConstInt(key, 5) returns 5.
        if (!table.LoadFromResources(MasterDataPath.GetResourcesMasterPath(fileName)))
        {
            Log.Warning($"There is no readable built-in {fileName}. The table stays empty.");
        }

        return table;
    }

    /// <summary>
    /// Holds what outlasts a single call. A null MasterDataVersion means that nobody has asked for
    /// it yet.
    /// </summary>
    private sealed class RunValues
    {
        public Dictionary<Type, IMasterDataLoader> Tables { get; } = [];

        public Dictionary<string, StoryBodyMasterData> StoryBodyMasters { get; } = [];

        public MasterDataVersion? MasterDataVersion { get; set; }
    }
}
