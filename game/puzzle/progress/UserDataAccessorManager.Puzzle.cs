namespace Brindlecourt;

/// <summary>What is kept of the puzzle.</summary>
public static partial class UserDataAccessorManager
{
    public static PuzzleDataAccessor PuzzleDataAccessor => GetOrLoad<PuzzleDataAccessor>();
    public static TutorialDataAccessor TutorialDataAccessor => GetOrLoad<TutorialDataAccessor>();
}
