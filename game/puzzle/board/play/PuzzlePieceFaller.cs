namespace Brindlecourt;

/// <summary>
/// Moves one piece from cell to cell until it comes to rest. The farther it has fallen, the faster it is.
/// </summary>
public sealed class PuzzlePieceFaller(PuzzlePiece piece, PuzzleAdjustValue adjustValue)
{
    /// <summary>The fall, in units, over which the speed grows.</summary>
    private const float DistanceToFullSpeed = 9f;

    private Action<PuzzlePieceFaller>? _callback;
    private Action? _stopMovePieceAction;
    private Vector2 _fallDirection;
    private float _totalFallDistance;
    private float _remainderDistance;
    private bool _isTransparent;
    private bool _isWarp;
    private Vector2 _warpStartPosition;
    private float _warpDistance;

    public PuzzlePiece TargetPiece => piece;

    /// <summary>The cell that the piece moves into. It belongs to it already.</summary>
    public PuzzleSlot? TargetPuzzleSlot { get; set; }

    /// <summary>In cells a second.</summary>
    private float Speed =>
        adjustValue.PieceFallingAnimationCurve.Evaluate(Math.Clamp(_totalFallDistance / DistanceToFullSpeed, 0f, 1f));

    private Vector2 TargetPosition => TargetPuzzleSlot!.Object.Position;

    /// <summary>Sets out for the target cell.</summary>
    /// <param name="isTransparent">Whether the piece comes from outside the board and shows only near its cell.</param>
    public void BeginFall(bool isTransparent, Action<PuzzlePieceFaller> callback)
    {
        Begin(isTransparent, isWarp: false, callback);
        _fallDirection = (TargetPosition - piece.Object.Position).ToDirection() * PuzzleSizeConfig.SLOT;
        if (_fallDirection != Vector2.Zero)
        {
            StartMove();
        }
    }

    /// <summary>Sinks into the warp below and comes out above the target cell.</summary>
    public void BeginWarp(bool isTransparent, Action<PuzzlePieceFaller> callback)
    {
        Begin(isTransparent, isWarp: true, callback);
        piece.StopAnimation();
        _warpStartPosition = piece.Object.Position;
        _warpDistance = 0f;
        _fallDirection = new Vector2(0f, -PuzzleSizeConfig.SLOT);
        StartMove();
    }

    public void AdvanceFall(float deltaTime)
    {
        var distance = PuzzleSizeConfig.SLOT * Speed * deltaTime;
        _totalFallDistance += distance;
        if (_isWarp)
        {
            Warp(distance);
        }
        else
        {
            Fall(distance);
        }
    }

    /// <summary>Bounces where it has come to rest.</summary>
    public void Landed()
    {
        piece.Landed(adjustValue, Speed, _fallDirection);
        _totalFallDistance = 0f;
        _remainderDistance = 0f;
    }

    /// <summary>The piece was taken out of its fall, and is not moved any more.</summary>
    public void Stop()
    {
        _stopMovePieceAction?.Invoke();
        _stopMovePieceAction = null;
    }

    private void Begin(bool isTransparent, bool isWarp, Action<PuzzlePieceFaller> callback)
    {
        _isTransparent = isTransparent;
        _isWarp = isWarp;
        _callback = callback;
        piece.FadeStack(isTransparent ? 0f : 1f);
    }

    private void StartMove()
    {
        _stopMovePieceAction = piece.StartMove();
        if (_remainderDistance > 0f && !_isWarp)
        {
            // Only a very long frame carries over more than a whole cell.
            var rest = Vector2.Distance(piece.Object.Position, TargetPosition);
            UpdatePosition(Vector2.Lerp(piece.Object.Position, TargetPosition, Math.Min(1f, _remainderDistance / rest)));
        }

        _remainderDistance = 0f;
    }

    private void Fall(float distance)
    {
        var rest = Vector2.Distance(piece.Object.Position, TargetPosition);
        if (rest <= distance)
        {
            // Also when the piece stood there from the start, but not while time stands still on its way.
            Finish(distance - rest);
            return;
        }

        UpdatePosition(Vector2.Lerp(piece.Object.Position, TargetPosition, distance / rest));
        rest -= distance;
        if (_isTransparent && rest < PuzzleSizeConfig.SLOT)
        {
            piece.FadeStack(1f - (rest / PuzzleSizeConfig.SLOT));
        }
    }

    private void Warp(float distance)
    {
        _warpDistance += distance;
        var progress = Math.Min(1f, _warpDistance / PuzzleSizeConfig.SLOT);
        if (progress >= 1f)
        {
            Finish(_warpDistance - PuzzleSizeConfig.SLOT);
            return;
        }

        piece.FadeStack(adjustValue.WarpAlphaAnimationCurve.Evaluate(progress));
        piece.Object.LocalScale = new Vector2(adjustValue.WarpScaleAnimationCurve.Evaluate(progress));
        var (start, height) = progress < 0.5f ? (_warpStartPosition, -progress) : (TargetPosition, 1f - progress);
        UpdatePosition(start + new Vector2(0f, height * PuzzleSizeConfig.SLOT));
    }

    private void UpdatePosition(Vector2 position)
    {
        piece.Object.Position = position;
        piece.UpdateSortingOrder(0);
    }

    /// <param name="remainderDistance">What the frame had left; the next movement begins with it.</param>
    private void Finish(float remainderDistance)
    {
        _remainderDistance = remainderDistance;
        _isTransparent = false;
        piece.FadeStack(1f);
        piece.Object.LocalScale = Vector2.One;
        UpdatePosition(TargetPosition);
        Stop();
        _callback?.Invoke(this);
    }
}
