namespace Brindlecourt;

/// <summary>Follows the player's setting for power saving, also when other data have taken the place of theirs.</summary>
public sealed class PowerSaver : Behaviour
{
    protected override void OnCreate()
    {
        FollowSetting();
        UserDataAccessorManager.DataReplaced += FollowSetting;
    }

    protected override void OnDestroyed() => UserDataAccessorManager.DataReplaced -= FollowSetting;

    private static void FollowSetting() => UserDataAccessorManager.SettingDataAccessor.InitPowerSaveMode();
}
