namespace Brindlecourt;

/// <summary>The online services that the title waits for. A desktop has none to start, so they are ready at once.</summary>
public static class GamingServiceHelper
{
    public static bool ShouldAwait => false;

    public static void StartInitializeIfNeeded()
    {
    }

    public static Task<bool> WaitForInitialize() => Task.FromResult(true);
}
