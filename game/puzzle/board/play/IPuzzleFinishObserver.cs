namespace Brindlecourt;

/// <summary>What the end of a turn needs of whoever decides how the stage ends.</summary>
public interface IPuzzleFinishObserver
{
    bool IsFinishIncreaseOneColorEraserGauge { get; }

    /// <param name="isIgnoreActionCount">Whether the stage is lost with moves left, too.</param>
    void FailureIfNeeded(bool isIgnoreActionCount);
}
