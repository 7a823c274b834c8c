namespace Brindlecourt;

/// <summary>The way in which the present stage is played.</summary>
public static class PuzzleModeHandlerLocator
{
    /// <summary>None while no puzzle scene runs.</summary>
    public static IPuzzleModeHandler? Handler { get => ThisRun.Handler; private set => ThisRun.Handler = value; }

    private static RunValues ThisRun => RunState.Of<RunValues>();

    public static void Register(IPuzzleModeHandler handler) => Handler = handler;

    public static void UnRegister()
    {
        Handler?.Dispose();
        Handler = null;
    }

    private sealed class RunValues
    {
        public IPuzzleModeHandler? Handler { get; set; }
    }
}
