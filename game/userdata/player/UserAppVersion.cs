namespace Brindlecourt;

/// <summary>The version of the program that wrote the save file, and the one before it.</summary>
public sealed class UserAppVersion : UserDataObject<string>
{
    public UserAppVersion()
        : base(UserDataKey.USER_APP_VERSION, DeviceInfo.ApplicationVersion)
    {
        PreviousAppVersion = new ApplicationVersion(Value);
        Update(DeviceInfo.ApplicationVersion);
    }

    public ApplicationVersion PreviousAppVersion { get; }

    public bool IsApplicationUpdated => PreviousAppVersion < new ApplicationVersion(Value);
}
