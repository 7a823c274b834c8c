/*
 * Shows the remaining number of one goal and animates each drop or rise from a number above zero.
 */
namespace Brindlecourt;

/// <summary>What is still to do for a goal. It hops whenever something has been counted.</summary>
public sealed class PuzzleGoalProgressUI : PuzzleGoalUI
{
    [FromTemplate] private Animator _animator = null!;

    /// <summary>
    /// The goal is counted down in place, so the number last shown must be kept here to notice a
    /// change.
    /// </summary>
    private int _currentNum;
    private Routine? _countAnimation;

    public bool IsTarget(PuzzleGoalType goalType) => GoalInfo.GoalType == goalType;

    public bool IsTarget(PuzzlePieceInfo pieceInfo) => GoalInfo.IsTarget(pieceInfo);

    public override void UpdateText(PuzzleGoalInfo goalInfo)
    {
        // Must come before the base call, which overwrites _currentNum. From 3 to 2 plays GET,
        // from 1 to 0 ACHIEVE.
        if (_currentNum > 0 && goalInfo.Num != _currentNum)
        {
            _countAnimation?.Stop();
            _countAnimation = StartRoutine(goalInfo.Num < 1
                ? _animator.Play(AnimationKey.ACHIEVE, null)
                : _animator.Play(AnimationKey.GET, () => _animator.Play(AnimationKey.IDLE)));
        }

        base.UpdateText(goalInfo);
    }

    protected override void UpdateText()
    {
        _currentNum = GoalInfo.Num;
        CurrentNum = _currentNum;
    }
}
