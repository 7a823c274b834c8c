namespace Brindlecourt;

/// <summary>One coloured pane of a sun box.</summary>
public sealed class PuzzleAllPieceEraserAreaParts : Behaviour
{
    [FromTemplate] private SpriteRenderer _spriteRenderer = null!;
    [FromTemplate] private Animator _animator = null!;

    /// <summary>Where the pane is; the object itself stands in the middle of the box.</summary>
    [FromTemplate] private SceneObject _particleTarget = null!;

    private bool _isVanish;

    /// <summary>False when its colour has matched beside the box.</summary>
    public bool IsValid { get; private set; } = true;

    public void Init(int additionalOrder) =>
        OrderInLayerUpdater.Update(_spriteRenderer, (int)PuzzleSortingLayerType.AllPieceEraserArea, additionalOrder);

    public void DisableParts() => IsValid = false;

    public void VanishIfNeeded()
    {
        if (!IsValid && !_isVanish)
        {
            _isVanish = true;
            StartRoutine(_animator.Play(AnimationKey.VANISH, () => Object.SetActive(false)));
        }
    }

    /// <summary>Its "Vanish" animation calls this.</summary>
    public void PlayDamageParticle() =>
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.DamageAllPieceEraserAreaParticle, _particleTarget.Position);
}
