namespace Brindlecourt;

/// <summary>What is kept of the rooms.</summary>
public static partial class UserDataAccessorManager
{
    public static MyRoomDataAccessor MyRoomDataAccessor => GetOrLoad<MyRoomDataAccessor>();
}
