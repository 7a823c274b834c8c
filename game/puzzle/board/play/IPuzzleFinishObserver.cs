namespace Brindlecourt;

/// <summary>What the end of a turn asks about the end of the stage.</summary>
public interface IPuzzleFinishObserver
{
    bool IsFinishIncreaseOneColorEraserGauge { get; }

    /// <param name="isIgnoreActionCount">Whether the stage is lost with moves left, too.</param>
    void FailureIfNeeded(bool isIgnoreActionCount);
}
