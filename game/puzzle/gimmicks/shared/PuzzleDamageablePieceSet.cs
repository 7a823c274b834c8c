/*
 * Holds the areas of one kind and passes a hit on a cell to the first area there that can take it.
 * CreateArea and AddArea subscribe to each area's Deleted event, through which a broken area
 * leaves the list and is reported to the set's own listeners. Cells and ongoing work are read from
 * the areas at each call.
 */
namespace Brindlecourt;

/// <summary>The damageable areas of one kind on a board.</summary>
public abstract class PuzzleDamageablePieceSet<T> : Behaviour, IPuzzleAreaSet
    where T : PuzzleDamageableArea
{
    private readonly List<T> _areaList = [];

    public event Action<T>? Deleted;

    public int AreaNum => _areaList.Count;

    public bool IsWorking
    {
        get
        {
            foreach (var area in _areaList)
            {
                if (area.IsWorking)
                {
                    return true;
                }
            }

            return false;
        }
    }

    public List<Vector2Int> GetPositions() => [.. _areaList.SelectMany(static area => area.SlotPositions)];

    public List<Vector2Int> GetTargetPositions(Vector2Int position) =>
        _areaList.Find(area => area.InRange(position))?.SlotPositions ?? [];

    public bool InRange(Vector2Int position) => _areaList.Exists(area => area.InRange(position));

    public bool DamageIfNeeded(Vector2Int position, PuzzlePieceInfo? pieceInfo, int blastId)
    {
        // Passes over an area that is still reacting or that this blast has already hit, so false
        // can also come back for a cell that InRange reports as held.
        var target = _areaList.Find(area => area.CanTakeDamage(position, blastId));
        target?.DamageIfNeeded(position, blastId);
        return target != null;
    }

    /// <summary>Makes one more area from the template of its kind.</summary>
    protected T CreateArea()
    {
        // The class name is part of the template's path, so both must be renamed together. The
        // area still needs its Init before it can close cells.
        var area = Templates.Make<T>($"Prefab/Puzzle/Gimmick/{typeof(T).Name}", Object);
        AddArea(area);
        return area;
    }

    protected void AddArea(T area)
    {
        _areaList.Add(area);
        area.Deleted += OnDelete;
    }

    private void OnDelete(PuzzleDamageableArea area)
    {
        area.Deleted -= OnDelete;
        // Leaves the list before the listeners run, so that AreaNum is already 0 for them when the
        // last area goes.
        _areaList.Remove((T)area);
        Deleted?.Invoke((T)area);
    }
}
