namespace Brindlecourt;

/// <summary>A step of the tower in its window.</summary>
public sealed class ContinuousClearBonusIconContainer : Behaviour
{
    [FromTemplate] private SceneObject _activatedRoot = null!;
    [FromTemplate] private SceneObject _activatedArrow = null!;
    [FromTemplate] private SceneObject _deActivatedRoot = null!;
    [FromTemplate] private Opacity[] _deActivatedGroups = [];
    [FromTemplate] private float _deActivatedGroupAlpha = 0.5f;
    [FromTemplate] private Label _clearCount = null!;
    [FromTemplate] private ContinuousClearBonusIcon[] _bonusIcons = [];

    /// <summary>Below the player's step, that step itself, or above it.</summary>
    public enum Status
    {
        Cleared,
        Challenging,
        NotChallenged,
    }

    public void UpdateBonus(IEnumerable<ContinuousClearBonusMasterInfo> bonuses, int clearCount, Status status)
    {
        _activatedRoot.SetActive(status == Status.Challenging);
        _activatedArrow.SetActive(status == Status.Challenging);
        _deActivatedRoot.SetActive(status != Status.Challenging);
        _clearCount.Text = $"{clearCount}";
        ContinuousClearBonusIcon.Fill(_bonusIcons, bonuses);
        foreach (var group in _deActivatedGroups)
        {
            group.Alpha = status == Status.Cleared ? _deActivatedGroupAlpha : 1f;
        }
    }
}
