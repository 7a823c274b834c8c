/*
 * Lays one renderer over each cell of a scarf and takes the cells away from the end of the list.
 * Init adds them head first, and Damage relies on that order to find the tail in SlotPositions. A
 * hit marks the area as working and starts an animation, whose end runs FinishDamage to hide the
 * renderer and unlock the cell. After the last cell, the head's sprite flies to the goal display
 * and the area is deleted.
 */
namespace Brindlecourt;

/// <summary>A scarf that winds over the cells. Wherever it is hit, it loses a cell of its tail; its head flies to the goal display.</summary>
public sealed class PuzzleConnectionArea : PuzzleDamageableArea
{
    /// <summary>The head. Every other cell gets a copy, with its animator.</summary>
    [FromTemplate] private SpriteRenderer _renderer = null!;
    [FromTemplate] private Sprite _lastSprite = null!;

    /// <summary>The bit of scarf between the head and the next cell, drawn to the right.</summary>
    [FromTemplate] private SpriteRenderer _neckRenderer = null!;
    [FromTemplate] private PuzzleBeltConveyorBackgroundSpriteInfo _spriteInfo = null!;

    private readonly Dictionary<Vector2Int, SpriteRenderer> _rendererDict = [];

    public void Init(PuzzleConnectionAreaInfo info, PuzzleStage stage)
    {
        Init(stage);
        var positions = info.Positions;
        foreach (var (no, position) in positions.Index())
        {
            var renderer = no == 0 ? _renderer : _renderer.Object.Copy(Object).Get<SpriteRenderer>()!;
            renderer.Object.Position = stage.SlotSet.SlotPositionToWorldPosition(position);
            renderer.Sprite = no == 0 ? _lastSprite : GetSprite(positions, no);

            // The head is the roll into which the rest runs.
            OrderInLayerUpdater.Update(renderer, (int)PuzzleSortingLayerType.FallingQuotaPieceArea, positions.Count - no);
            _rendererDict[position] = renderer;
            AddSlot(position);
        }

        if (positions is [var head, var next, ..])
        {
            _neckRenderer.Object.SetActive(true);
            _neckRenderer.Object.Position = _renderer.Object.Position;
            // A next cell on the right gives 0 degrees, one above 90 and one on the left 180.
            _neckRenderer.Object.LocalAngle = float.RadiansToDegrees(MathF.Atan2(next.Y - head.Y, next.X - head.X));
            OrderInLayerUpdater.Update(_neckRenderer, (int)PuzzleSortingLayerType.FallingQuotaPieceArea);
        }
    }

    protected override void Damage(Vector2Int position)
    {
        var positions = SlotPositions;
        // The cell that was hit plays no part; with one cell left, tail and head are the same.
        var (tail, isHead) = (positions[^1], positions.Count == 1);
        IsWorking = true;
        PuzzleProductionGenerator.Instance.PlayParticle(
            isHead ? PuzzleParticleType.VanishConnectionAreaParticle : PuzzleParticleType.DamageConnectionAreaParticle,
            _rendererDict[tail].Object.Position);
        _damageAnimationRoutine = StartRoutine(
            _rendererDict[tail].Get<Animator>()!.Play(isHead ? AnimationKey.VANISH : AnimationKey.DAMAGE, () => FinishDamage(tail)));
        // The tail is still counted here: of three cells two remain and the neck stays, of two
        // only the head remains and the neck goes.
        _neckRenderer.Object.SetActive(positions.Count > 2);
        if (!isHead)
        {
            _renderer.Get<Animator>()!.Play(AnimationKey.DAMAGE_Last);
        }
    }

    /// <summary>
    /// The number must be at least 1, as the cell before it is looked up. The tail has no next
    /// cell, so it is drawn straight, leading away from the one before.
    /// </summary>
    private Sprite? GetSprite(List<Vector2Int> positions, int no)
    {
        var from = DirectionTypeUtility.GetDirectionType(positions[no], positions[no - 1]);
        return _spriteInfo.GetSprite(from, no + 1 < positions.Count
            ? DirectionTypeUtility.GetDirectionType(positions[no], positions[no + 1])
            : DirectionTypeUtility.GetReverseDirectionType(from));
    }

    private void FinishDamage(Vector2Int position)
    {
        var renderer = _rendererDict[position];
        renderer.Object.SetActive(false);
        IsWorking = false;
        _damageAnimationRoutine = null;
        // The cell is freed only now, so that nothing falls into it while the tail still plays its
        // animation.
        UnlockSlot(position, shouldStartFallingPieceDecision: true);
        if (!IsActive)
        {
            var generator = PuzzleProductionGenerator.Instance;
            // The hidden renderer still lends its place and sprite to the flight, so Delete is
            // left to the callback.
            generator.GetToGoalGimmickProduction(_stage)
                .Play(renderer.Object.Position, generator.GetGoalUIPosition(PuzzleGoalType.ConnectionArea), renderer.Sprite, Delete);
        }
    }
}
