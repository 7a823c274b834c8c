namespace Brindlecourt;

/// <summary>The praise for bombs that set each other off.</summary>
public sealed class ComboText : ReuseBehaviour
{
    // So that the caption stays on the screen.
    private const float FurthestX = 1.7f;

    private const float GrowthOfBomb = 0.1f;
    private const float GreatestSize = 1.6f;

    [FromTemplate] private SceneObject _size = null!;
    [FromTemplate] private Label _text = null!;
    [FromTemplate] private Animator _animator = null!;

    public void Show(int comboCount, Vector2 position)
    {
        Object.Position = position with { X = Math.Clamp(position.X, -FurthestX, FurthestX) };
        _size.LocalScale = new Vector2(Math.Min(1f + (GrowthOfBomb * (comboCount - 2)), GreatestSize));
        _text.Text = StringMasterData.Format("UI_Puzzle_ComboMessage", comboCount);
        StartRoutine(_animator.Play(AnimationKey.SHOW, Release));
    }
}
