namespace Brindlecourt;

/// <summary>Says how far a finger may stray before its press becomes a drag: as far on every screen.</summary>
public sealed class DragThreshold : Behaviour
{
    [FromTemplate] private float _thresholdCentimeter = 0.25f;

    protected override void OnStart() => Apply();

    protected override void OnEnabled() => Screen.Resized += Apply;

    protected override void OnDisabled() => Screen.Resized -= Apply;

    private void Apply() => Pointer.DragThreshold = Math.Max(1, (int)InputUtility.CalcCentimeterToPixels(_thresholdCentimeter));
}
