namespace Brindlecourt;

/// <summary>
/// A sun box on two by two cells. It loses a pane to each colour that matches beside it, and after the last one lets out an
/// all-piece eraser.
/// </summary>
public sealed class PuzzleAllPieceEraserArea : Behaviour
{
    private const int PartsOrder = 2;

    [FromTemplate] private SpriteRenderer _boxRenderer = null!;
    [FromTemplate] private SpriteRenderer _lidRenderer = null!;
    [FromTemplate] private SpriteRenderer _frameRenderer = null!;
    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private PuzzleAllPieceEraserAreaPartsSet _sixPartsSet = null!;
    [FromTemplate] private PuzzleAllPieceEraserAreaPartsSet _fivePartsSet = null!;
    [FromTemplate] private PuzzleAllPieceEraserAreaPartsSet _fourPartsSet = null!;

    private PuzzleStage _stage = null!;
    private PuzzleAllPieceEraserAreaPartsSet _currentSet = null!;
    private List<PuzzleSlot> _slotList = [];
    private Routine? _damageAnimationRoutine;

    /// <summary>How many colours keep the box closed. Stored as a number.</summary>
    public enum ColorsType
    {
        Four,
        Five,
        Six,
    }

    public List<Vector2Int> TargetPositionList { get; private set; } = [];

    /// <summary>From the loss of a pane until it is calm again, or its eraser has gone off.</summary>
    public bool IsWorking { get; private set; }

    public void Init(PuzzleAllPieceEraserAreaInfo info, PuzzleStage stage)
    {
        _stage = stage;
        const int Band = (int)PuzzleSortingLayerType.AllPieceEraserArea;
        OrderInLayerUpdater.Update(_boxRenderer, Band);
        OrderInLayerUpdater.Update(_lidRenderer, Band, PartsOrder - 1);
        OrderInLayerUpdater.Update(_frameRenderer, Band, PartsOrder + 1);
        _currentSet = info.ColorsType switch
        {
            ColorsType.Six => _sixPartsSet,
            ColorsType.Five => _fivePartsSet,
            _ => _fourPartsSet,
        };
        _currentSet.Init(PartsOrder);

        TargetPositionList = info.GetTargetPositionList();
        Object.Position = stage.SlotSet.GetCenterPosition(TargetPositionList);
        _slotList = [.. TargetPositionList.Select(stage.SlotSet.GetSlot).OfType<PuzzleSlot>()];
        foreach (var slot in _slotList)
        {
            slot.Lock(PuzzleSlotLockType.AllPieceEraserArea);
            slot.Piece?.Object.SetActive(false);
        }
    }

    public bool IsContains(Vector2Int position) => TargetPositionList.Contains(position);

    /// <summary>Whether it still has a pane of the colour.</summary>
    public bool IsTarget(MatchingPuzzlePieceType colorType) => _currentSet.GetParts(colorType) is { IsValid: true };

    public void RemoveTargetIfNeeded(MatchingPuzzlePieceType colorType)
    {
        if (_currentSet.DisablePartsIfNeeded(colorType))
        {
            // Only the last of several hits looks whether the box opens, or it would fire for each.
            IsWorking = true;
            _damageAnimationRoutine?.Stop();
            _damageAnimationRoutine = StartRoutine(_animator.Play(AnimationKey.DAMAGE, InvokeIfNeeded));
        }
    }

    /// <summary>Its "Damage" animation calls this.</summary>
    public void VanishParts() => _currentSet.VanishParts();

    /// <summary>Its "Invoke" animation calls this.</summary>
    public void PlayAllPieceEraser()
    {
        var eraser = Templates.Make<PuzzleAllPieceEraser>(PuzzleAllPieceEraser.TEMPLATE_PATH, _stage.Object);
        eraser.Object.Position = Object.Position;
        eraser.PlayAppearAnimation(() =>
        {
            UnlockSlots();
            PuzzleBombPlayer.PlayPuzzleAllPieceEraser(Object.Position, _stage);
            eraser.PlayInvokeAnimation(() =>
            {
                IsWorking = false;
                eraser.Object.Destroy();
                _stage.StartFallingPieceDecision();
            });
        });
    }

    private void InvokeIfNeeded()
    {
        if (_currentSet.GetValidPartsNum() > 0)
        {
            IsWorking = false;
            return;
        }

        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.InvokeAllPieceEraserAreaParticle, Object.Position);
        StartRoutine(_animator.Play(AnimationKey.INVOKE, () => Object.SetActive(false)));
    }

    private void UnlockSlots()
    {
        foreach (var slot in _slotList)
        {
            slot.Piece?.RestartAnimation();
            slot.Unlock();
        }
    }
}
