namespace Brindlecourt;

/// <summary>Opens the player's data and makes everything that lives as long as the program.</summary>
public sealed class AtStartupInitializer : Behaviour
{
    /// <summary>Anything but success: there is no player yet, and nothing but the first scene may run. See <see cref="TryStart"/>.</summary>
    public static FileSaveResult Result { get => ThisRun.Result; private set => ThisRun.Result = value; }

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>Once, before the first scene.</summary>
    public static void Initialize() => new SceneObject(nameof(AtStartupInitializer)).AddComponent<AtStartupInitializer>();

    /// <summary>Answers whether the player's data could be opened. It can be tried again, when the player has made room for them.</summary>
    public static FileSaveResult TryStart()
    {
        Result = UserDataAccessorManager.OpenSaveFile();
        if (Result == FileSaveResult.Success)
        {
            MakeServices();
        }

        return Result;
    }

    protected override void OnCreate()
    {
        PuzzleStageSettingCache.LoadCatalogFromResources();
        Make("UserDataKeyTypeHolder");
        TryStart();
        Object.Destroy();
    }

    /// <summary>The order counts: each may rely on those before it.</summary>
    private static void MakeServices()
    {
        UserDataAccessorManager.DataReplaced += RoomCaptureCache.DeleteFiles;
        Make("SceneNavigator");
        Make("CommonSpriteProvider");
        Make("DynamicFontCleaner");
        Make("EventTracker");
        SceneObjectUtility.CreateComponentObject<LastSaveAttempt>(nameof(LastSaveAttempt));
        SceneObjectUtility.CreateComponentObject<PowerSaver>(nameof(PowerSaver));
        SceneObjectUtility.CreateComponentObject<BGMManager>(nameof(BGMManager));
        SceneObjectUtility.CreateComponentObject<SEManager>(nameof(SEManager));
        SceneObjectUtility.CreateComponentObject<CloudServicesManager>(nameof(CloudServicesManager));
        SceneObjectUtility.CreateComponentObject<LocalNotificationHandler>(nameof(LocalNotificationHandler));
        SceneObjectUtility.CreateComponentObject<UpdateChecker>(nameof(UpdateChecker));
        UserDataAccessorManager.ProfileDataAccessor.ApplyApplicationUpdateProcessIfNeeded();
    }

    private static void Make(string name) => Templates.Make("Prefab/Common/" + name).Keep();

    private sealed class RunValues
    {
        public FileSaveResult Result { get; set; }
    }
}
