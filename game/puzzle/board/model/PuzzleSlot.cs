namespace Brindlecourt;

/// <summary>
/// One cell of the board with the piece in it. It is locked while something works on it. There is only one lock: a second one
/// replaces its kind, and the first unlock lifts it for all.
/// </summary>
public class PuzzleSlot : Behaviour
{
    [FromTemplate] protected SpriteRenderer _spriteRenderer = null!;

    [FromTemplate] private PuzzleBlastApplyer _blastApplyer = null!;

    /// <summary>Shown in every other cell, like the fields of a chessboard.</summary>
    [FromTemplate] private Sprite? _alternateSprite;

    private readonly Action _unlockAction;
    private int _cumulativeFloorDamage;

    public PuzzleSlot() => _unlockAction = Unlock;

    public event Action<PuzzleSlot>? Unlocked;

    public event Action<PuzzleSlot>? Touched;

    /// <summary>The cell itself goes away, not the piece in it.</summary>
    public event Action<PuzzleSlot>? OnRelease;

    public PuzzleSlotType SlotType { get; set; }

    /// <summary>The top one; blocks hold the pieces under them.</summary>
    public PuzzlePiece? Piece { get; private set; }

    public Vector2Int Position { get; set; }

    /// <summary>The cell that this one leads to or comes from; (-1, -1) for none.</summary>
    public Vector2Int RelatedPosition { get; set; }

    public bool IsLocked { get; private set; }

    /// <summary>The kind of the last lock, also when it has been lifted.</summary>
    public PuzzleSlotLockType CurrentLockType { get; private set; }

    /// <summary>When the last lock was taken, in game time.</summary>
    public double LockedAt { get; private set; }

    /// <summary>Whether the cell itself is about to open, for which the board waits.</summary>
    public virtual bool IsOpening => false;

    public virtual float Alpha
    {
        get => _spriteRenderer.Alpha;
        set => _spriteRenderer.Alpha = value;
    }

    /// <summary>Whether a piece can fall into the cell or through it now.</summary>
    public bool CanPassPiece => !IsLocked && Piece == null && PuzzleSlotUtility.CanPassPiece(SlotType);

    /// <summary>Whether a falling piece can stop here now.</summary>
    public bool CanPutPiece => CanPassPiece && PuzzleSlotUtility.CanPutPiece(this);

    public bool CanTouch => !IsLocked && Piece is not { IsMoving: true };

    public virtual void Init(PuzzleSlotInfo slotInfo)
    {
        Unlock();
        SlotType = slotInfo.SlotType;
        RelatedPosition = slotInfo.RelatedPosition;
        Position = slotInfo.Position;
        Object.Name = $"Slot{Position}";
        Object.LocalPosition = new Vector2(Position.X, Position.Y) * PuzzleSizeConfig.SLOT;
        _spriteRenderer.Masking = Masking.VisibleOutside;
        _spriteRenderer.IsEnabled = SlotType != PuzzleSlotType.NotPut;
        if (_alternateSprite != null && (Position.X + Position.Y) % 2 != 0)
        {
            _spriteRenderer.Sprite = _alternateSprite;
        }

        SetPiece(PuzzlePieceGenerator.Instance.GetPiece(slotInfo.PieceInfoSet), true);
    }

    /// <summary>Puts a piece into the cell. Emptying it lifts the cell's lock.</summary>
    /// <param name="shouldResetPosition">Whether the piece stands in the cell at once, or is moved there by the caller.</param>
    public virtual void SetPiece(PuzzlePiece? piece, bool shouldResetPosition)
    {
        Piece = piece;
        _cumulativeFloorDamage = 0;
        if (piece == null)
        {
            Unlock();
            return;
        }

        piece.MoveInto(Object);
        piece.Object.SetActive(true);
        if (shouldResetPosition)
        {
            piece.Object.LocalPosition = Vector2.Zero;
        }

        piece.UpdateSortingOrder(0);
    }

    /// <summary>A hit inside the cell, for cells that wear out.</summary>
    public virtual void OnDamageInObject(int damage)
    {
    }

    public virtual void Release() => OnRelease?.Invoke(this);

    public void ChangePiece(PuzzlePiece? piece)
    {
        ResetPiece();
        SetPiece(piece, true);
    }

    /// <summary>Gives the piece back to its pool.</summary>
    public void ResetPiece()
    {
        if (Piece is { } piece)
        {
            piece.Release();
            SetPiece(null, true);
        }
    }

    /// <returns>What lifts the lock, whichever there is by then.</returns>
    public Action Lock(PuzzleSlotLockType lockType)
    {
        IsLocked = true;
        CurrentLockType = lockType;
        LockedAt = Time.Now;
        return _unlockAction;
    }

    public void Unlock()
    {
        if (IsLocked)
        {
            IsLocked = false;
            _cumulativeFloorDamage = 0;
            Unlocked?.Invoke(this);
        }
    }

    /// <summary>Whether the cell is locked, and for this.</summary>
    public bool IsLockedFor(PuzzleSlotLockType lockType) => IsLocked && CurrentLockType == lockType;

    /// <summary>Lifts a lock of this kind, but not one that has taken its place.</summary>
    public void UnlockFrom(PuzzleSlotLockType lockType)
    {
        if (IsLockedFor(lockType))
        {
            Unlock();
        }
    }

    /// <summary>Whether a hit on the cell reaches the floor under it. Hits that do not are counted.</summary>
    public bool CanDamageFloor()
    {
        var pieceType = PuzzleSlotUtility.SlotToPieceType(this);
        if (PuzzlePieceUtility.IsBlockType(pieceType))
        {
            return false;
        }

        if (Piece is PuzzleInterferenceGoalBasicPiece { IsMatch: false, IsChangedWithBasicPiece: false })
        {
            // One hit is for the soot and one for the piece under it.
            _cumulativeFloorDamage = (_cumulativeFloorDamage + 1) % 3;
            return _cumulativeFloorDamage == 0;
        }

        if (pieceType is PuzzlePieceType.None or PuzzlePieceType.Bomb or PuzzlePieceType.OneColorEraser
            || PuzzlePieceUtility.IsMatchingPieceType(pieceType) || IsBrokenThrough())
        {
            return true;
        }

        _cumulativeFloorDamage++;
        return false;
    }

    /// <summary>The wave of an explosion has reached the cell.</summary>
    public void ApplyBlast(PuzzleBlast blast, bool shouldDamage) => _blastApplyer.Apply(this, blast, shouldDamage);

    /// <summary>The player's finger has come to the cell.</summary>
    public void OnTouch() => Touched?.Invoke(this);

    /// <summary>The piece in the cell takes hits itself, and what is too much for it goes on to the floor.</summary>
    private bool IsBrokenThrough() => Piece switch
    {
        PuzzleEnduranceDamageablePiece piece => piece.EnduranceValue < Math.Max(1, _cumulativeFloorDamage),
        PuzzleDamageablePiece piece => piece.ShouldDeleteWhenDamage && _cumulativeFloorDamage > 0,
        _ => false,
    };
}
