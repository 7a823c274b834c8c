namespace Brindlecourt;

/// <summary>The one way to the player's data.</summary>
public static partial class UserDataAccessorManager
{
    public static PuzzleDataAccessor PuzzleDataAccessor { get; } = new();

    public static ProfileDataAccessor ProfileDataAccessor { get; } = new();

    public static ABTestDataAccessor ABTestDataAccessor { get; } = new();
}
