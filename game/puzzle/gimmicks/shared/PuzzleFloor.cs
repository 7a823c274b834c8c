namespace Brindlecourt;

/// <summary>Something flat below a cell. Hits on the cell wear it down step by step; then the bare cell shows.</summary>
public abstract class PuzzleFloor : Behaviour
{
    [FromTemplate] private SpriteRenderer _currentRenderer = null!;

    /// <summary>Shows what a lost step leaves, while that step vanishes in front of it.</summary>
    [FromTemplate] private SpriteRenderer _backRenderer = null!;
    [FromTemplate] private Animator _animator = null!;

    private int _additionLayerOrder;
    private Routine? _vanishing;

    /// <summary>A step is lost.</summary>
    public event Action? Damaged;

    public Vector2Int Position { get; private set; }

    /// <summary>Steps left. At 0 the floor is gone.</summary>
    public int EnduranceValue { get; private set; }

    /// <summary>The band in which the last step is drawn; those over it lie in the bands above.</summary>
    protected abstract PuzzleSortingLayerType _floorLayer { get; }

    protected abstract PuzzleParticleType _vanishHiddenFloorParticle { get; }

    protected SpriteRenderer CurrentRenderer => _currentRenderer;

    public void Init(Vector2Int position, int enduranceValue)
    {
        Position = position;
        EnduranceValue = enduranceValue;
        _currentRenderer.Masking = Masking.VisibleOutside;
        _backRenderer.Masking = Masking.VisibleOutside;
        InitRenderer();
    }

    /// <summary>So that floors which overlap a little always do it in the same order.</summary>
    public void SetAdditionLayerOrder(int additionLayerOrder)
    {
        _additionLayerOrder = additionLayerOrder;
        UpdateRendererLayer();
    }

    /// <summary>False when there is nothing left to lose.</summary>
    public bool DecreaseEnduranceValueIfNeeded()
    {
        if (EnduranceValue == 0)
        {
            return false;
        }

        EnduranceValue--;
        Damaged?.Invoke();
        if (EnduranceValue < 1)
        {
            OnDelete();
        }

        var particlePlayer = PuzzleProductionGenerator.Instance.PlayParticle(_vanishHiddenFloorParticle, Object.Position);
        (particlePlayer as VanishHiddenFloorParticlePlayer)?.SetEnduranceValue(EnduranceValue);
        UpdateRenderer(_backRenderer, EnduranceValue);
        _vanishing?.Stop();
        _vanishing = PlayAnimation(AnimationKey.VANISH, InitRenderer);
        return true;
    }

    /// <summary>On a floor that does not show, the animation is over at once.</summary>
    protected Routine? PlayAnimation(int animationKey, Action? callback)
    {
        if (Object.IsActive)
        {
            return StartRoutine(_animator.Play(animationKey, callback));
        }

        callback?.Invoke();
        return null;
    }

    protected void UpdateRendererLayer()
    {
        var layer = (int)_floorLayer + EnduranceValue - 1;
        OrderInLayerUpdater.Update(_currentRenderer, layer, _additionLayerOrder);
        OrderInLayerUpdater.Update(_backRenderer, layer - 1, _additionLayerOrder);
    }

    /// <summary>The last step is lost. Runs once.</summary>
    protected abstract void OnDelete();

    /// <summary>Shows one of the looks that the floor has with that many steps left.</summary>
    protected abstract void UpdateSprite(SpriteRenderer renderer, int enduranceValue);

    private void InitRenderer()
    {
        _backRenderer.IsEnabled = false;
        UpdateRenderer(_currentRenderer, EnduranceValue);
        _animator.Play(AnimationKey.IDLE);
    }

    private void UpdateRenderer(SpriteRenderer renderer, int enduranceValue)
    {
        renderer.IsEnabled = true;
        renderer.Object.LocalScale = Vector2.One;
        renderer.Color = Color.White;
        UpdateSprite(renderer, enduranceValue);
        UpdateRendererLayer();
    }
}
