using System.Collections;

namespace Brindlecourt;

/// <summary>The lamps that a board starts with. When the last one burns and nobody works on their cells, all of them go.</summary>
public sealed class PuzzleTogetherDisappearPieceSet(PuzzleStage stage)
{
    private readonly OrderedDictionary<PuzzleSlot, PuzzleTogetherDisappearPiece> _pieceDict = [];
    private bool _isTogetherDisappear;

    public bool IsDisappearing { get; private set; }

    public void AddSlot(PuzzleSlot slot, PuzzleTogetherDisappearPiece piece)
    {
        _pieceDict[slot] = piece;
        piece.Changed += OnChangePiece;
    }

    private void OnChangePiece()
    {
        if (_pieceDict.Values.All(static piece => piece.IsChanged))
        {
            TogetherDisappearIfNeeded();
        }
    }

    private void TogetherDisappearIfNeeded()
    {
        if (_pieceDict.Keys.FirstOrDefault(static slot => slot.IsLocked) is { } lockedSlot)
        {
            lockedSlot.Unlocked += TogetherDisappearIfNeeded;
        }
        else
        {
            BeginTogetherDisappear();
        }
    }

    private void TogetherDisappearIfNeeded(PuzzleSlot slot)
    {
        slot.Unlocked -= TogetherDisappearIfNeeded;
        TogetherDisappearIfNeeded();
    }

    private void BeginTogetherDisappear()
    {
        if (_isTogetherDisappear)
        {
            return;
        }

        _isTogetherDisappear = true;
        IsDisappearing = true;

        // The extra callback keeps the set open until every lamp has begun, for hidden ones are done at once.
        var callbackSet = new CallbackSet(() => stage.StartRoutine(FinishTogetherDisappear()));
        var finishBeginning = callbackSet.GetCallback();
        foreach (var piece in _pieceDict.Values)
        {
            piece.Disappear(callbackSet.GetCallback());
        }

        finishBeginning();
    }

    private IEnumerator FinishTogetherDisappear()
    {
        // A tool may have taken a cell meanwhile. Emptying it would lift that lock, and the tool would hit what falls in.
        while (_pieceDict.Keys.Any(static slot => slot.IsLocked))
        {
            yield return null;
        }

        foreach (var slot in _pieceDict.Keys)
        {
            stage.DeletePiece(slot, shouldDamageSlot: true, null);
        }

        IsDisappearing = false;
        stage.StartFallingPieceDecision();
    }
}
