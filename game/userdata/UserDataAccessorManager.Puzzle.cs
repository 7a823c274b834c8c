namespace Brindlecourt;

/// <summary>What the stages ask about the player.</summary>
public static partial class UserDataAccessorManager
{
    public static PuzzleDataAccessor PuzzleDataAccessor => GetOrLoad<PuzzleDataAccessor>();

    public static ProfileDataAccessor ProfileDataAccessor => GetOrLoad<ProfileDataAccessor>();

    public static ABTestDataAccessor ABTestDataAccessor => GetOrLoad<ABTestDataAccessor>();
}
