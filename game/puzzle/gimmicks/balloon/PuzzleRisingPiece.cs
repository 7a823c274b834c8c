namespace Brindlecourt;

/// <summary>A balloon. It matches like any piece of its colour, and climbs one cell at the end of each turn.</summary>
public sealed class PuzzleRisingPiece : MatchingPuzzleGimmickPiece, IPuzzleGoalPiece
{
    public void PlayRiseAnimation() => PlayAnimation(AnimationKey.RISE, PlayIdleAnimation, isEnabledAnimator: true, canStopAnimation: true);
}
