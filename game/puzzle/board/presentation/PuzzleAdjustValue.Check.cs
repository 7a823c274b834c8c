/*
 * Checks the curves, speeds and flights of the board in Init and throws an InvalidDataException at
 * the first that breaks its rule. Each Must method states one rule and passes the result to
 * Require, which builds the message. The name in it comes from the caller's argument text, so a
 * renamed property renames itself there. A new curve or flight is checked only if Init gets a line
 * for it.
 */
using System.Runtime.CompilerServices;

namespace Brindlecourt;

/// <summary>Looks at the values once when the scene loads. A wrong one would leave a piece hanging in mid-air later on.</summary>
public sealed partial class PuzzleAdjustValue
{
    /// <summary>
    /// Steps, not points: ValuesOf reads 51 values, at 0, 0.02, 0.04 and so on up to 1.
    /// </summary>
    private const int Samples = 50;

    public override void Init()
    {
        base.Init();
        MustStayAboveZero(PieceFallingAnimationCurve);

        MustComeBack(HintTweenSpanAnimationCurve);
        MustComeBack(PieceBounceAnimationCurve);
        MustComeBack(BlastSwingAnimationCurve);

        // These curves must finish at their full value; where they start is not checked.
        MustEndAtOne(PieceSwapAnimationCurve);
        MustEndAtOne(ShuffleAnimationCurve);
        MustEndAtOne(WarpAlphaAnimationCurve);
        MustEndAtOne(WarpScaleAnimationCurve);
        MustEndAtOne(PieceBounceAnimationScaleXCurve);
        MustEndAtOne(PieceBounceAnimationScaleYCurve);
        MustEndAtOne(BombCombineAnimationCurve);
        MustEndAtOne(OneDirectionEraserPieceAnimationCurve);
        MustEndAtOne(OneColorEraserAppearAnimationCurve);
        MustEndAtOne(RisingPieceSwapAnimationCurve);
        MustEndAtOne(BeltConveyorAnimationCurve);
        MustEndAtOne(FallingQuotaPieceAppearAnimationCurve);
        MustEndAtOne(HiddenObjectRotationAnimationCurve);
        MustEndAtOne(ConditionReleaseAreaReleaseAnimationCurve);
        MustEndAtOne(ConditionReleaseSlotScaleAnimationCurve);

        Require(EraseCrosePieceSpped > 0f, nameof(EraseCrosePieceSpped), "must be above 0");
        Require(OneColorEraserGaugeSpeed > 0f, nameof(OneColorEraserGaugeSpeed), "must be above 0");

        // A flight holds its curves at time 1 once its planned duration is over, so the end values
        // decide whether it still turns to the goal.
        MustArrive(ToGoalInfo);
        // Named by hand, as the argument text would put the whole call into the message.
        MustArrive(FlyingHiddenObjectInfo.GetFlyingObjectInfo(0), nameof(FlyingHiddenObjectInfo));
        MustArrive(ToGaugePartilcleInfo);
        MustArrive(OneColorEraserToPieceParticleInfo);
        MustArrive(BasicPieceProductionFlyingInfo);
        MustArrive(SniperPieceBulletFlyingInfo);
        MustArrive(ActionCountToBombParticleInfo);
        MustArrive(ObtainCoinInfo);
        MustArrive(RewardStarInfo);
        MustArrive(RewardCoinInfo);
    }

    private static void MustStayAboveZero(Curve curve, [CallerArgumentExpression(nameof(curve))] string name = "") =>
        Require(ValuesOf(curve).All(static value => value > 0f), name, "must stay above 0, also at its start");

    /// <summary>
    /// The peak needs only 0.9, since a curve may touch 1 between two samples.
    /// </summary>
    private static void MustComeBack(Curve curve, [CallerArgumentExpression(nameof(curve))] string name = "") => Require(
        IsNear(curve.Evaluate(0f), 0f) && IsNear(curve.Evaluate(1f), 0f) && ValuesOf(curve).Any(static value => value > 0.9f),
        name,
        "must go from 0 to 1 and back to 0");

    private static void MustEndAtOne(Curve curve, [CallerArgumentExpression(nameof(curve))] string name = "") =>
        Require(IsNear(curve.Evaluate(1f), 1f), name, "must be 1 at the time 1");

    private static void MustArrive(FlyingObjectInfo flight, [CallerArgumentExpression(nameof(flight))] string name = "") =>
        Require(flight.CanArrive, name, "needs a speed above 0 and an xCurve and a yCurve that end above 0");

    private static IEnumerable<float> ValuesOf(Curve curve) =>
        Enumerable.Range(0, Samples + 1).Select(step => curve.Evaluate(step / (float)Samples));

    /// <summary>
    /// Leaves room for rounding when a curve is evaluated.
    /// </summary>
    private static bool IsNear(float value, float wanted) => MathF.Abs(value - wanted) < 0.001f;

    private static void Require(bool isRight, string name, string rule)
    {
        if (!isRight)
        {
            throw new InvalidDataException($"{nameof(PuzzleAdjustValue)}: {name} {rule}.");
        }
    }
}
