namespace Brindlecourt;

/// <summary>
/// A broom that collects removed pieces of its colour. When it has enough, it sweeps a whole line of the board in its direction.
/// </summary>
public sealed class PuzzleOneDirectionEraserPiece : PuzzlePiece
{
    private const string INVOKE_SE = "SE/InvokeOneDirectionEraserPiece";

    [FromTemplate] private PuzzleColorPieceSpriteUnit _topSpriteUnit = null!;
    [FromTemplate] private PuzzleColorPieceSpriteUnit _bottomSpriteUnit = null!;
    [FromTemplate] private PuzzleColorPieceSpriteUnit _sideSpriteUnit = null!;
    [FromTemplate] private PuzzleColorPieceSpriteUnit _gaugeSpriteUnit = null!;
    [FromTemplate] private SpriteRenderer _gaugeRenderer = null!;

    /// <summary>Hides the part of the gauge that is not filled yet. It shrinks to its upper end.</summary>
    [FromTemplate] private SceneObject _gaugeMaskParent = null!;
    [FromTemplate] private SpriteMask _gaugeMask = null!;

    private int _initialCapacity;
    private int _currentCapacity;
    private int _flyingTargetNum;
    private Routine? _arrivedAnimation;
    private Action? _beginPlayEraseAction;

    /// <summary>It has collected all it can hold.</summary>
    public event Action<PuzzleOneDirectionEraserPiece>? Fulled;

    public MatchingPuzzlePieceType MatchingPieceType { get; private set; }

    public DirectionType DirectionType { get; private set; }

    /// <summary>Of several brooms of a colour, the one with the highest is served first.</summary>
    public int Priority { get; private set; }

    /// <summary>Whether it has room for more than is on its way already.</summary>
    public bool IsRequiredPiece => _currentCapacity - _flyingTargetNum > 0;

    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        MatchingPieceType = pieceInfo.MatchingPieceType;
        DirectionType = pieceInfo.DirectionType;
        Priority = pieceInfo.IntValue2;
        _initialCapacity = pieceInfo.EnduranceValue;
        _currentCapacity = pieceInfo.EnduranceValue;
        _flyingTargetNum = 0;
        InitRenderers();
        UpdateGaugeScale();
        PlayLoopAnimation(AnimationKey.IDLE);
    }

    public override void UpdateSortingOrder(int additionalOrder)
    {
        base.UpdateSortingOrder(0);
        _gaugeRenderer.SortingOrder = _spriteRenderer.SortingOrder + 1;
        var layer = _gaugeRenderer.SortingLayer;
        _gaugeMask.SetRange(layer, _gaugeRenderer.SortingOrder, layer, _gaugeRenderer.SortingOrder + 1);
    }

    /// <summary>A piece has set out for it.</summary>
    public void BeginFlyingTarget() => _flyingTargetNum++;

    public void ArrivedTarget()
    {
        _currentCapacity--;
        _flyingTargetNum--;
        UpdateGaugeScale();
        _arrivedAnimation?.Stop();
        if (_currentCapacity == 0)
        {
            Fulled?.Invoke(this);
        }
        else
        {
            _arrivedAnimation = PlayAnimation(AnimationKey.ARRIVED, PlayIdleAnimation);
        }
    }

    /// <param name="beginPlayEraseAction">Runs when the broom lets go.</param>
    public void PlayInvokeAnimation(Action beginPlayEraseAction, Action callback)
    {
        _beginPlayEraseAction = beginPlayEraseAction;
        PlayAwaitedAnimation(AnimationKey.INVOKE, callback);
        SEManager.Instance?.Play(INVOKE_SE);
    }

    /// <summary>Called by the animation.</summary>
    public void BeginPlayErase() => _beginPlayEraseAction?.Invoke();

    private void InitRenderers()
    {
        var spriteUnit = DirectionType switch
        {
            DirectionType.Top => _topSpriteUnit,
            DirectionType.Bottom => _bottomSpriteUnit,
            _ => _sideSpriteUnit,
        };
        _spriteRenderer.Sprite = spriteUnit.GetSprite(MatchingPieceType);
        _spriteRenderer.IsFlippedX = DirectionType == DirectionType.Right;
        _gaugeRenderer.Sprite = _gaugeSpriteUnit.GetSprite(MatchingPieceType);
        _gaugeRenderer.Masking = Masking.VisibleOutside;
        _gaugeMask.Sprite = _gaugeRenderer.Sprite;
        _gaugeRenderer.Object.LocalPosition = DirectionType switch
        {
            DirectionType.Left => new Vector2(-0.13f, 0.04f),
            DirectionType.Right => new Vector2(0.13f, 0.04f),
            DirectionType.Top => new Vector2(0f, 0.18f),
            _ => new Vector2(0f, -0.015f),
        };
    }

    private void UpdateGaugeScale() => _gaugeMaskParent.LocalScale = new Vector2(1f, _currentCapacity / (float)_initialCapacity);
}
