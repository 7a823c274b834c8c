/*
 * Builds the scrolling list of level cells with the bonus cell at its end, and moves the line that
 * marks the reached level. InitializeCell must run first, as scrolling and both animations work on
 * the cells it makes. CalcCellPosition is the one source of positions: it opens a wider gap below
 * the current level, where the line sits. The two animations report back through onCompleted,
 * which lets the caller go on with its chain.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>The pages of a season one below the other, with a line under the one that the player has reached.</summary>
public sealed class SeasonEventRewardContainer : Behaviour
{
    private const float ScrollSeconds = 1f;

    // The shade must also cover what shows when the list is pulled beyond its end.
    private const float ShadeOverhang = 2000f;

    [FromTemplate] private ScrollArea _scrollRect = null!;
    [FromTemplate] private SeasonEventRewardCell _cellTemplate = null!;
    [FromTemplate] private SeasonEventBonusTreasureCell _bonusCellTemplate = null!;
    [FromTemplate] private float _cellSpace = 10f;
    [FromTemplate] private float _levelLineSpace = 30f;
    [FromTemplate] private SeasonEventCurrentLevelLine _levelLine = null!;
    [FromTemplate] private float _unlockAnimationDelay = 0.2f;
    [FromTemplate] private AssetReference _unlockSe = null!;
    [FromTemplate] private float _levelUpCellMoveDuration = 0.5f;

    private readonly List<SeasonEventRewardCell> _cells = [];

    public IReadOnlyList<SeasonEventRewardCell> Cells => _cells;

    public SeasonEventBonusTreasureCell BonusCell { get; private set; } = null!;

    private float CellHeight => _cellTemplate.Object.Area!.Size.Y;

    /// <summary>
    /// Call it once: cells are only ever added, and _cells[index] is the new cell only if the list
    /// was empty.
    /// </summary>
    public void InitializeCell(IReadOnlyList<SeasonEventRewardMasterInfo> rows, int currentLevelIndex)
    {
        var content = _scrollRect.Content;
        // With cells of 100, a bonus cell of 150, spaces of 10 and 30, five rows and current index
        // 2, the bonus cell starts at -580 and the height is 150 + 10 + 580 = 740. The result is
        // the same for any current index below the row count, so moving the line needs no new
        // height.
        var height = _bonusCellTemplate.Object.Area!.Size.Y + _cellSpace - CalcCellPosition(rows.Count, currentLevelIndex);
        content.Size = content.Size with { Y = height };
        foreach (var (index, row) in rows.Index())
        {
            _cells.Add(AddCell(_cellTemplate, CalcCellPosition(index, currentLevelIndex)));
            _cells[index].UpdateLevel(index, row.IconId);
        }

        BonusCell = AddCell(_bonusCellTemplate, CalcCellPosition(rows.Count, currentLevelIndex));
        _levelLine.Object.SiblingIndex = content.Object.Children.Count - 1;
        _levelLine.Object.LocalPosition = new Vector2(0f, CalcLevelLinePosition(currentLevelIndex));
        _levelLine.ResizeHeight(height + ShadeOverhang);
    }

    public void HideLevelLine() => _levelLine.Object.SetActive(false);

    public void HideLockIcons()
    {
        _cells.ForEach(static cell => cell.PaidReward.HideLockIcon());
        BonusCell.HideLockIcon();
    }

    /// <summary>The farther down a cell is in the list, the farther down it stands in the view.</summary>
    public void ScrollTo(int cellIndex, bool animate)
    {
        // The index must name an existing cell. Of ten cells 100 high, cell 5 at -560 gives 5 / 10
        // * 100 + 560 = 610.
        var depth = ((float)cellIndex / _cells.Count * CellHeight) - _cells[cellIndex].Object.LocalPosition.Y;
        var offset = _scrollRect.Range * depth / _scrollRect.Content.Size.Y;
        if (animate)
        {
            _scrollRect.ScrollTo(offset, ScrollSeconds);
        }
        else
        {
            _scrollRect.Offset = offset;
        }
    }

    public void PlayLevelUpAnimation(int currentLevelIndex, bool isClear, Action onCompleted) =>
        StartRoutine(MoveLevelLine(currentLevelIndex, isClear, onCompleted));

    /// <summary>The locks in sight open one after another; the others are simply gone.</summary>
    public void PlayUnlockPaidRewardAnimation(Action onCompleted)
    {
        SEManager.Instance.Play(_unlockSe);
        // Grows only for locks in sight, so hidden ones cause no pause. With 0.2 and three in
        // sight, they open at 0.2, 0.4 and 0.6, and the callback comes at 1.0.
        var delay = _unlockAnimationDelay;
        var locks = _cells.Select(static cell => (cell.Object, Lock: cell.PaidReward.LockedIcon!)).Append((BonusCell.Object, BonusCell.LockedIcon));
        foreach (var (cell, lockedIcon) in locks)
        {
            if (IsInSight(cell))
            {
                lockedIcon.PlayUnlockAnimation(delay);
                delay += _unlockAnimationDelay;
            }
            else
            {
                lockedIcon.Object.SetActive(false);
            }
        }

        Object.CallAfter(delay + _unlockAnimationDelay, onCompleted);
    }

    private T AddCell<T>(T template, float y)
        where T : Behaviour
    {
        var cell = template.Object.Copy(_scrollRect.Content.Object);
        cell.LocalPosition = new Vector2(0f, y);
        return cell.Get<T>()!;
    }

    /// <summary>The upper edge of a cell. The bonus cell counts as the one after the last.</summary>
    private float CalcCellPosition(int index, int currentLevelIndex) =>
        -_cellSpace - (index * (CellHeight + _cellSpace)) - (index > currentLevelIndex ? _levelLineSpace - _cellSpace : 0f);

    /// <summary>
    /// The middle of the wide gap. With cells of 100 and spaces of 10 and 30, cell 2 ends at -330
    /// and cell 3 starts at -360, so the line lies at -345.
    /// </summary>
    private float CalcLevelLinePosition(int index) => CalcCellPosition(index, index) - CellHeight - (_levelLineSpace / 2f);

    private bool IsInSight(SceneObject cell)
    {
        // Distance from the view's upper edge down to the cell's. A cell showing only in part
        // counts as in sight; one that just touches the edge does not.
        var top = -cell.LocalPosition.Y - _scrollRect.Offset.Y;
        return top < _scrollRect.Object.Area!.Size.Y && top + cell.Area!.Size.Y > 0f;
    }

    private IEnumerator MoveLevelLine(int currentLevelIndex, bool isClear, Action onCompleted)
    {
        yield return isClear ? _levelLine.PlayClear() : _levelLine.PlayLevelUpStart();
        foreach (var (index, cell) in _cells.Index())
        {
            // All cells start together and are not waited for. From index 2 to 4, only cells 3 and
            // 4 move, up into the old gap; the bonus cell stays below the line either way.
            cell.Object.MoveLocalYTo(CalcCellPosition(index, currentLevelIndex), _levelUpCellMoveDuration);
        }

        if (isClear)
        {
            _scrollRect.ScrollTo(_scrollRect.Range, ScrollSeconds);
            // No level is left to mark, so the line leaves past the end of the content while it
            // fades.
            _levelLine.Object.MoveLocalYTo(-_scrollRect.Content.Size.Y - _levelLineSpace, _levelUpCellMoveDuration);
            yield return _levelLine.FadeOut();
        }
        else
        {
            ScrollTo(currentLevelIndex, animate: true);
            yield return _levelLine.Object.MoveLocalYTo(CalcLevelLinePosition(currentLevelIndex), _levelUpCellMoveDuration);
            yield return _levelLine.PlayLevelUpFinish();
        }

        onCompleted();
    }
}
