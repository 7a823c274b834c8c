namespace Brindlecourt;

/// <summary>The picture of a removed piece on its way to where it is collected. It counts when it arrives.</summary>
public sealed class ToGoalPieceProduction : ToGoalProduction
{
    /// <summary>The colour of a piece that changes it, over the picture of the piece itself.</summary>
    [FromTemplate] private SpriteRenderer _subSpriteRenderer = null!;

    private Action? _advanceProgressAction;

    public PuzzleParticleType ArrivedParticleType { get; set; }

    public PuzzlePieceType PieceType { get; private set; }

    /// <summary>Lets the cell's piece vanish there, and sends its picture off when the cell is free.</summary>
    /// <param name="slotCallback">Has to empty the cell.</param>
    /// <param name="vanishOfGoalAnimationCallback">Runs when the picture has set out.</param>
    public void Play(
        PuzzleSlot slot,
        Vector2 to,
        Action? advanceProgressAction,
        Action<PuzzleSlot> slotCallback,
        Action? vanishOfGoalAnimationCallback)
    {
        var piece = slot.Piece!;
        PieceType = piece.PieceType;
        Object.SetActive(false);
        slot.Lock(PuzzleSlotLockType.VanishOfGoalAnimation);
        piece.PlayAwaitedAnimation(AnimationKey.VANISH_OF_GOAL, () =>
        {
            piece.Object.LocalScale = Vector2.One;
            PuzzleProductionGenerator.Instance.PlayVanishPieceParticle(piece, PuzzleParticleType.VanishPieceOfGoalParticle);
            Object.SetActive(true);
            Play(piece, to, advanceProgressAction);
            slot.UnlockFrom(PuzzleSlotLockType.VanishOfGoalAnimation);
            slotCallback(slot);
            vanishOfGoalAnimationCallback?.Invoke();
        });
    }

    /// <summary>Flies the picture of a piece from where the piece is.</summary>
    public void Play(PuzzlePiece piece, Vector2 to, Action? advanceProgressAction)
    {
        Play(piece.PieceType, GetMainSprite(piece), piece.Object.Position, to, advanceProgressAction);
        if (piece is PuzzleColorChangePiece wool)
        {
            _subSpriteRenderer.Object.SetActive(true);
            _subSpriteRenderer.Sprite = wool.CurrentColorSprite;
            InitRenderer(_subSpriteRenderer, 1);
        }
    }

    /// <summary>Flies a picture from somewhere that is no cell.</summary>
    public void Play(PuzzlePieceType pieceType, Sprite? sprite, Vector2 from, Vector2 to, Action? advanceProgressAction)
    {
        PieceType = pieceType;
        _advanceProgressAction = advanceProgressAction;
        _spriteRenderer.Sprite = sprite;
        _subSpriteRenderer.Object.SetActive(false);
        Init(0);
        Object.Position = from;
        BeginMove(to);
    }

    protected override void UpdateSpriteRendererColor(Color color)
    {
        base.UpdateSpriteRendererColor(color);
        _subSpriteRenderer.Color = color;
    }

    protected override void FinishMove()
    {
        _advanceProgressAction?.Invoke();
        PuzzleProductionGenerator.Instance.PlayParticle(ArrivedParticleType, Object.Position);
        base.FinishMove();
    }

    private static Sprite? GetMainSprite(PuzzlePiece piece) => piece switch
    {
        PuzzleWeakQuotaPiece walnut => walnut.TargetSprite,
        PuzzleHardObstaclePiece ironPot => ironPot.GoalTargetSprite,
        _ => piece.Sprite,
    };

    private void BeginMove(Vector2 to)
    {
        CreateParticleOfFlying(PuzzleParticleType.ToGoalPieceParticle);
        BeginMove(PuzzleAdjustValue.Instance.ToGoalInfo, to, null);
    }
}
