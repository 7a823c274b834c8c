/*
 * One of the two play methods fills the lists of cells, and Begin then measures the range and
 * starts a routine on the stage. Each frame, Advance widens the wave, takes the cells it has
 * reached off the lists and passes them to floor, areas and slots. At full range, Finish leaves
 * the combo counter and reports back. Skip drives the same steps without waiting for frames.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>
/// The wave of one explosion. It runs outwards from its middle, hits the cells near it and makes those farther away shake.
/// </summary>
public sealed class PuzzleBlast(PuzzleStage stage, Action<PuzzleBlast> callback, bool isAllPieceEraser)
{
    /// <summary>In units a second.</summary>
    private const float Speed = 10f;

    /// <summary>
    /// A step moves the wave by about 0.17 units, so even a skipped wave hits near cells before far
    /// ones.
    /// </summary>
    private const float SkipStepSeconds = 1f / 60f;

    /// <summary>Areas remember the blasts that have hurt them, so no number comes twice.</summary>
    private readonly int _id = RunState.Of<RunValues>().CurrentId++;

    private readonly List<PuzzleHiddenObjectArea> _damagedAreaList = [];
    private List<Vector2Int> _damageSlotPositionList = [];
    private List<Vector2Int> _notDamageSlotPositionList = [];
    private float _currentRange;
    private Routine? _growing;
    /// <summary>
    /// Also tells whether the wave is still running: Finish sets it to null, which ends the loop in
    /// Skip.
    /// </summary>
    private Action<PuzzleBlast>? _callback = callback;

    public PuzzleStage Stage => stage;

    public bool IsAllPieceEraser => isAllPieceEraser;

    public PuzzleBombComboCounter ComboCounter { get; private set; } = null!;

    /// <summary>The middle of the wave in the world.</summary>
    public Vector2 OccurrencePosition { get; private set; }

    /// <summary>How far the wave runs.</summary>
    public float Range { get; private set; }

    /// <summary>
    /// The slot must hold a bomb, or the cast and the range lookup fail.
    /// </summary>
    public void Play(PuzzleSlot bombSlot, PuzzleBombComboCounter comboCounter)
    {
        var bomb = (PuzzleBomb)bombSlot.Piece!;
        _damageSlotPositionList = bomb.GetExplosionRange(bombSlot.Position, isDelete: true);
        // The wider range includes the cells that are hit. Without Except they would be handled
        // twice, once as shaken and once as damaged.
        _notDamageSlotPositionList =
            [.. bomb.GetExplosionRange(bombSlot.Position, isDelete: false).Except(_damageSlotPositionList)];
        Begin(bombSlot.Object.Position, comboCounter, bombSlot);
    }

    public void PlayForAllPieceEraser(Vector2 occurrencePosition, PuzzleBombComboCounter comboCounter)
    {
        var max = stage.SlotSet.PositionMax;
        for (var x = 0; x <= max.X; x++)
        {
            for (var y = 0; y <= max.Y; y++)
            {
                // Every cell is hit, so the list of merely shaken cells stays empty.
                _damageSlotPositionList.Add(new Vector2Int(x, y));
            }
        }

        Begin(occurrencePosition, comboCounter, null);
    }

    public void Advance(float deltaTime)
    {
        _currentRange += Speed * deltaTime;
        ProcessSlotWithRange(_notDamageSlotPositionList, shouldDamage: false);
        ProcessSlotWithRange(_damageSlotPositionList, shouldDamage: true);
        // Range is the greatest distance in either list, so both are empty by the time this is
        // true.
        if (_currentRange >= Range)
        {
            Finish();
        }
    }

    /// <summary>Lets the wave run through to its end now.</summary>
    public void Skip()
    {
        while (_callback != null)
        {
            Advance(SkipStepSeconds);
        }
    }

    private void Begin(Vector2 occurrencePosition, PuzzleBombComboCounter comboCounter, PuzzleSlot? bombSlot)
    {
        OccurrencePosition = occurrencePosition;
        ComboCounter = comboCounter;
        comboCounter.AddBlast(this, bombSlot);
        // Max throws on an empty list, so the cells have to be filled in before. Cells beyond the
        // board count too, which keeps the range of a bomb at the edge as long as elsewhere.
        Range = _damageSlotPositionList.Concat(_notDamageSlotPositionList).Max(GetDistance);
        _growing = stage.StartRoutine(Grow());
    }

    private IEnumerator Grow()
    {
        while (true)
        {
            // Waiting comes first, so that starting the routine does not hit a cell yet.
            yield return null;
            Advance(Time.Delta);
        }
    }

    private float GetDistance(Vector2Int position) =>
        Vector2.Distance(OccurrencePosition, stage.SlotSet.SlotPositionToWorldPosition(position));

    private void ProcessSlotWithRange(List<Vector2Int> positionList, bool shouldDamage)
    {
        // Cells leave the list before anything happens to them, so the wave handles each just
        // once.
        var reached = positionList.FindAll(position => GetDistance(position) <= _currentRange);
        positionList.RemoveAll(reached.Contains);
        if (shouldDamage)
        {
            stage.TurnEndProcessorPlayer.FloorGimmick.DamageHiddenObjectAreaIfNeeded(reached, _damagedAreaList);
        }

        foreach (var position in reached)
        {
            // A bomb's range also names cells outside the board, and those end here.
            if (stage.SlotSet.GetSlot(position) is not { } slot)
            {
                continue;
            }

            if (shouldDamage)
            {
                stage.DamageFloor(position, 1);
                // Each cell of the wave passes the same number, so an area that covers several of
                // them can tell that it is one blast.
                stage.DamageArea(position, _id);
            }

            slot.ApplyBlast(this, shouldDamage);
        }
    }

    private void Finish()
    {
        // The callback is cleared and the counter left before the call, so whoever is called finds
        // this wave already over.
        _growing?.Stop();
        var callback = _callback;
        _callback = null;
        ComboCounter.RemoveBlast(this);
        callback?.Invoke(this);
    }

    private sealed class RunValues
    {
        public int CurrentId { get; set; }
    }
}
