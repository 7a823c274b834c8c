using System.Globalization;
using System.Text.Json;

namespace Brindlecourt;

/// <summary>
/// Hands out the stage that the player is to play next. Everybody gets a copy of their own: play counts its goals down and gives
/// its pieces colours.
/// </summary>
public static partial class PuzzleStageSettingUtility
{
    public const string STAGE_SETTING_NAME_BASE = "StageSetting";
    public const string DefaultStageFolder = "PuzzleData/DefaultStageSetting";

    private const int LastResortGoalNum = 15;

    /// <summary>The last stage that was handed out stands in for one that could not be loaded.</summary>
    public static bool IsDefaultStage { get => ThisRun.IsDefaultStage; private set => ThisRun.IsDefaultStage = value; }

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>Opens the service when the catalogue is there, and answers the calls that have been waiting.</summary>
    public static void Init()
    {
        ThisRun.IsInitialized = true;
        ThisRun.CurrentStageSetting = null;
        LoadCurrentStageSetting(_ => { });
    }

    /// <summary>Hands over the stage before this returns, or as soon as the service is open.</summary>
    public static void LoadCurrentStageSetting(Action<PuzzleStageSetting> callback)
    {
        IsDefaultStage = false;
        ThisRun.LoadCallbacks.Add(callback);
        if (ThisRun.EventStageSetting == null && !ThisRun.IsInitialized)
        {
            return;
        }

        // A callback may ask for a stage itself.
        var callbacks = ThisRun.LoadCallbacks.ToArray();
        ThisRun.LoadCallbacks.Clear();
        var setting = ThisRun.EventStageSetting ?? LoadCurrentStage();
        foreach (var waiting in callbacks)
        {
            World.Guard(waiting, call => call(PuzzleStageSetting.Clone(setting)));
        }
    }

    /// <summary>Ends an event stage and reads the current one in advance.</summary>
    public static void PreLoadCurrentStageSetting()
    {
        ResetEventStageData();
        LoadCurrentStageSetting(_ => { });
    }

    /// <summary>From now on this stage is handed out, until it is taken back.</summary>
    public static void SetEventStageData(PuzzleStageSetting stageSetting) => ThisRun.EventStageSetting = stageSetting;

    public static void ResetEventStageData() => ThisRun.EventStageSetting = null;

    /// <summary>Whether the player has cleared every stage and plays one of them again.</summary>
    public static bool IsExtraStage() =>
        UserDataAccessorManager.PuzzleDataAccessor.CurrentStageNo > PuzzleStageSettingCache.MaxStage;

    public static string CurrentStageName()
    {
        var puzzleData = UserDataAccessorManager.PuzzleDataAccessor;
        return GetStageSettingName(IsExtraStage() ? puzzleData.ExtraStageNo : puzzleData.CurrentStageNo);
    }

    public static string GetStageSettingName(int stageNo) =>
        STAGE_SETTING_NAME_BASE + stageNo.ToString(CultureInfo.InvariantCulture);

    /// <summary>-1 when it is no name of a stage, 0 when no number follows.</summary>
    public static int StageSettingNameToNo(string stageSettingName)
    {
        if (!stageSettingName.Contains(STAGE_SETTING_NAME_BASE))
        {
            return -1;
        }

        int.TryParse(stageSettingName.Replace(STAGE_SETTING_NAME_BASE, ""), CultureInfo.InvariantCulture, out var stageNo);
        return stageNo;
    }

    /// <summary>None for a text that is no stage, or one that cannot be played.</summary>
    public static PuzzleStageSetting? ReadIfValid(string name, string json)
    {
        try
        {
            return PuzzleStageSetting.FromJson(name, json) is { } setting && setting.IsValid() ? setting : null;
        }
        catch (JsonException exception)
        {
            CloudServicesManager.AddLog($"{name}: {exception.Message}");
            return null;
        }
    }

    /// <summary>As before <see cref="Init"/>: calls for a stage wait.</summary>
    internal static void Close() => ThisRun.IsInitialized = false;

    private static PuzzleStageSetting LoadCurrentStage()
    {
        var stageName = CurrentStageName();
        if (ThisRun.CurrentStageSetting?.Name != stageName)
        {
            ThisRun.CurrentStageSetting = ReadIfValid(stageName, PuzzleStageSettingLoader.LoadInServer(stageName));
        }

        return ThisRun.CurrentStageSetting ?? GetDefaultStage(stageName);
    }

    private static PuzzleStageSetting GetDefaultStage(string insteadOf)
    {
        IsDefaultStage = true;
        if (ThisRun.DefaultStage?.InsteadOf != insteadOf)
        {
            ThisRun.DefaultStage = (insteadOf, ChooseDefaultStage());
            ReportMissingStage(insteadOf);
        }

        return ThisRun.DefaultStage.Value.Setting;
    }

    /// <summary>One of the stages that came with the game, at random; if none of them can be played, a plain one.</summary>
    private static PuzzleStageSetting ChooseDefaultStage()
    {
        var folder = Resources.FullPath(DefaultStageFolder);
        var files = Directory.Exists(folder) ? Directory.GetFiles(folder).ToList() : [];
        foreach (var file in files.Shuffle())
        {
            if (ReadIfValid(Path.GetFileName(file), File.ReadAllText(file)) is { } setting)
            {
                return setting;
            }
        }

        var lastResort = new PuzzleStageSetting();
        lastResort.Init(null);
        lastResort.GoalSetting.InfoList[0].Num = LastResortGoalNum;
        return lastResort;
    }

    private static void ReportMissingStage(string stageName)
    {
        CloudServicesManager.AddLog($"OriginalStage={stageName}");
        var puzzleData = UserDataAccessorManager.PuzzleDataAccessor;
        CloudServicesManager.AddLog(IsExtraStage() ? $"Extra{Describe(puzzleData.ExtraStageNo)}" : "ExtraStage=False");
        CloudServicesManager.AddLog(Describe(puzzleData.CurrentStageNo));
        CloudServicesManager.SendLog("PuzzleStageSettingUtility.LoadDefaultStageSetting", "Stage", stageName);

        static string Describe(int stageNo)
        {
            var archiveName = PuzzleStageSettingCache.Catalog.GetArchiveName(GetStageSettingName(stageNo));
            var isDownloaded = PuzzleStageDownloadManager.IsArchiveDownloaded(archiveName);
            return $"Stage={stageNo}, Archive={archiveName} Downloaded={isDownloaded}";
        }
    }

    private sealed class RunValues
    {
        public List<Action<PuzzleStageSetting>> LoadCallbacks { get; } = [];

        public PuzzleStageSetting? CurrentStageSetting { get; set; }

        public PuzzleStageSetting? EventStageSetting { get; set; }

        public bool IsInitialized { get; set; }

        // As long as a stage cannot be loaded, the goals that were announced are the goals that are played.
        public (string InsteadOf, PuzzleStageSetting Setting)? DefaultStage { get; set; }

        public bool IsDefaultStage { get; set; }
    }
}
