namespace Brindlecourt;

/// <summary>
/// The feel of the board: how long things take, in seconds, along which curve they move, and how they fly. The scene's template
/// has the values; animations read them here. The numbers in this file are what holds without a template, and
/// change nothing in the game.
/// </summary>
public sealed partial class PuzzleAdjustValue : SingletonBehaviour<PuzzleAdjustValue>
{
    // --- the hint
    /// <summary>Idle time before the hint shows, and between its cycles.</summary>
    [field: FromTemplate] public float HintWait { get; private set; } = 1.5f;
    [field: FromTemplate] public float HintTweenTime { get; private set; } = 1.2f;
    [field: FromTemplate] public Curve HintTweenSpanAnimationCurve { get; private set; } = null!;
    [field: FromTemplate] public float HintTweenScaleRate { get; private set; } = 1.1f;

    /// <summary>How far the piece to be moved leans out of its cell, as a share of the cell.</summary>
    [field: FromTemplate] public float HintTweenPositionRate { get; private set; } = 0.1f;
    [field: FromTemplate] public float HintReturnTweenTime { get; private set; } = 0.2f;

    // --- moving pieces
    [field: FromTemplate] public float PieceSwapTime { get; private set; } = 0.2f;
    [field: FromTemplate] public Curve PieceSwapAnimationCurve { get; private set; } = null!;
    [field: FromTemplate] public float ShuffleTime { get; private set; } = 0.25f;
    [field: FromTemplate] public Curve ShuffleAnimationCurve { get; private set; } = null!;

    /// <summary>The speed of a fall in cells a second, over the first 9 units since the piece last lay still.</summary>
    [field: FromTemplate] public Curve PieceFallingAnimationCurve { get; private set; } = null!;
    [field: FromTemplate] public Curve WarpAlphaAnimationCurve { get; private set; } = null!;
    [field: FromTemplate] public Curve WarpScaleAnimationCurve { get; private set; } = null!;

    // --- landing
    [field: FromTemplate] public float PieceBounceDelay { get; private set; }
    [field: FromTemplate] public float PieceBounceTime { get; private set; } = 0.3f;

    /// <summary>How high a piece hops when it lands, as a share of the way of its last step.</summary>
    public float PieceBounceBase => _pieceBounceBase * 0.01f;

    /// <summary>What each cell a second of speed adds to the hop.</summary>
    [field: FromTemplate] public float PieceBounceSpeedRate { get; private set; } = 0.0016f;
    [field: FromTemplate] public Curve PieceBounceAnimationCurve { get; private set; } = null!;
    [field: FromTemplate] public Curve PieceBounceAnimationScaleXCurve { get; private set; } = null!;
    [field: FromTemplate] public Curve PieceBounceAnimationScaleYCurve { get; private set; } = null!;

    // --- bombs and erasers
    [field: FromTemplate] public float BombCombineTime { get; private set; } = 0.25f;
    [field: FromTemplate] public Curve BombCombineAnimationCurve { get; private set; } = null!;
    [field: FromTemplate] public float BlastSwingTime { get; private set; } = 0.3f;
    [field: FromTemplate] public float BlastSwingRate { get; private set; } = 0.1f;
    [field: FromTemplate] public Curve BlastSwingAnimationCurve { get; private set; } = null!;

    /// <summary>In units a second, from the middle of the cross outwards.</summary>
    [field: FromTemplate] public float EraseCrosePieceSpped { get; private set; } = 20f;
    [field: FromTemplate] public float OneDirectionEraserPieceAnimationTime { get; private set; } = 0.5f;
    [field: FromTemplate] public Curve OneDirectionEraserPieceAnimationCurve { get; private set; } = null!;

    /// <summary>In points a second; the gauge holds 100.</summary>
    [field: FromTemplate] public float OneColorEraserGaugeSpeed { get; private set; } = 200f;
    [field: FromTemplate] public float OneColorEraserAppearTime { get; private set; } = 1f;
    [field: FromTemplate] public Curve OneColorEraserAppearAnimationCurve { get; private set; } = null!;

    /// <summary>Between the arrival of the eraser's last particle and the vanishing of the pieces.</summary>
    [field: FromTemplate] public float OneColorEraserDisappearanceDelay { get; private set; } = 1f;

    // --- other gimmicks
    [field: FromTemplate] public float RisingPieceSwapTime { get; private set; } = 0.2f;
    [field: FromTemplate] public Curve RisingPieceSwapAnimationCurve { get; private set; } = null!;
    [field: FromTemplate] public float BeltConveyorTime { get; private set; } = 0.2f;
    [field: FromTemplate] public Curve BeltConveyorAnimationCurve { get; private set; } = null!;
    [field: FromTemplate] public float FallingQuotaPieceAppearTime { get; private set; } = 1f;
    [field: FromTemplate] public Curve FallingQuotaPieceAppearAnimationCurve { get; private set; } = null!;
    [field: FromTemplate] public float HiddenObjectRotationTime { get; private set; } = 0.5f;
    [field: FromTemplate] public float HiddenObjectRotationDelay { get; private set; } = 0.1f;
    [field: FromTemplate] public Curve HiddenObjectRotationAnimationCurve { get; private set; } = null!;

    /// <summary>How much later a floor appears for each cell between it and the object that lay over it.</summary>
    [field: FromTemplate] public float AppearHiddenFloorSpan { get; private set; } = 0.1f;
    [field: FromTemplate] public float ConditionReleaseAreaReleaseTime { get; private set; } = 0.5f;
    [field: FromTemplate] public Curve ConditionReleaseAreaReleaseAnimationCurve { get; private set; } = null!;
    [field: FromTemplate] public float ConditionReleaseSlotInitialScale { get; private set; } = 0.8f;
    [field: FromTemplate] public float ConditionReleaseSlotScaleTime { get; private set; } = 0.4f;
    [field: FromTemplate] public Curve ConditionReleaseSlotScaleAnimationCurve { get; private set; } = null!;

    // --- after the clear
    [field: FromTemplate] public float StageFadeTime { get; private set; } = 3f;
    [field: FromTemplate] public float RewardCountUpTime { get; private set; } = 0.2f;
    [field: FromTemplate] public float AutoTransitionDelay { get; private set; } = 1f;

    // --- flights
    [field: FromTemplate] public FlyingObjectInfo ToGoalInfo { get; private set; } = null!;
    [field: FromTemplate] public FlyingHiddenObjectInfo FlyingHiddenObjectInfo { get; private set; } = null!;

    /// <summary>From exploded bombs to the eraser gauge.</summary>
    [field: FromTemplate] public FlyingObjectInfo ToGaugePartilcleInfo { get; private set; } = null!;
    [field: FromTemplate] public FlyingObjectInfo OneColorEraserToPieceParticleInfo { get; private set; } = null!;
    [field: FromTemplate] public FlyingObjectInfo BasicPieceProductionFlyingInfo { get; private set; } = null!;
    [field: FromTemplate] public FlyingObjectInfo SniperPieceBulletFlyingInfo { get; private set; } = null!;

    /// <summary>From the move counter to the cells that become bombs after the clear.</summary>
    [field: FromTemplate] public FlyingObjectInfo ActionCountToBombParticleInfo { get; private set; } = null!;
    [field: FromTemplate] public FlyingObjectInfo ObtainCoinInfo { get; private set; } = null!;
    [field: FromTemplate] public FlyingObjectInfo RewardStarInfo { get; private set; } = null!;
    [field: FromTemplate] public FlyingObjectInfo RewardCoinInfo { get; private set; } = null!;

    [FromTemplate] private float _pieceBounceBase = 4f;
}
