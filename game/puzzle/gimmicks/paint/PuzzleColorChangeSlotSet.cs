namespace Brindlecourt;

/// <summary>The paint on a board. At the end of a turn the plain pieces that stand in it take its colour.</summary>
public sealed class PuzzleColorChangeSlotSet(PuzzleStage stage, Action callback) : PuzzleTurnEndProcessor(stage, callback)
{
    private const float ScaleSeconds = 0.3f;

    private readonly List<PuzzleColorChangeSlot> _colorChangeSlots =
        [.. stage.SlotSet.GetSlotList(PuzzleSlotType.ColorChangeSlot).Cast<PuzzleColorChangeSlot>()];

    /// <summary>The cells are not locked, so a blast or a plane may take a piece while it shrinks or grows.</summary>
    private readonly Dictionary<PuzzleColorChangeSlot, PuzzlePiece> _targetDict = [];

    public override bool ExistProcess() => _colorChangeSlots.Exists(static slot => slot.Piece is PuzzleBasicPiece);

    protected override void PlayProcess()
    {
        _targetDict.Clear();
        foreach (var slot in _colorChangeSlots)
        {
            if (slot is { CanTouch: true, Piece: PuzzleBasicPiece piece } && piece.MatchingPieceType != slot.MatchingPieceType)
            {
                piece.StopAnimation();
                _targetDict[slot] = piece;
            }
        }

        new Sequence(_stage.Object)
            .Append(_stage.Object.ChangeValue(1f, 0f, ScaleSeconds, SetScale).With(Curve.InQuint))
            .Append(ChangePieces)
            .Append(_stage.Object.ChangeValue(0f, 1f, ScaleSeconds, SetScale).With(Curve.OutQuint))
            .OnEnd(Finish);
    }

    private void SetScale(float scale)
    {
        foreach (var (slot, piece) in _targetDict)
        {
            if (slot.Piece == piece)
            {
                piece.Object.LocalScale = new Vector2(scale);
            }
        }
    }

    private void ChangePieces()
    {
        foreach (var (slot, _) in _targetDict.Where(static target => target.Key.CanTouch && target.Key.Piece == target.Value).ToList())
        {
            slot.ChangePiece(_targetDict[slot] = PuzzlePieceGenerator.Instance.GetMatchingPiece(slot.MatchingPieceType));
            PuzzleProductionGenerator.Instance.PlayParticle(
                PuzzleParticleType.AppearColorChangeSlotParticle, slot.Object.Position, slot.MatchingPieceType);
        }
    }
}
