using static Brindlecourt.PuzzlePieceType;

namespace Brindlecourt;

/// <summary>How a block takes hits: from blasts, erasers, bullets and items, and when the piece below it matches.</summary>
public abstract partial class PuzzleBlockPiece
{
    /// <summary>Seals and parcels free their cell with the last hit, while a copy of them still breaks.</summary>
    private bool IsBreakingAsCopy => _enduranceValue < 1 && _pieceType is SealedPiece or PackingPiece or ColorPackingPiece;

    public void OnReceiveExplosionDamage(PuzzleSlot slot, int damage, Action? callback) =>
        DecreaseEnduranceValue(damage, shouldPlayAnimation: true, shouldPlayParticle: true, callback);

    public void OnReceiveAllPieceEraserDamage(PuzzleSlot slot, int damage, Action? callback) =>
        DecreaseEnduranceValue(damage, shouldPlayAnimation: true, shouldPlayParticle: true, callback);

    public void OnReceiveEtcDamage(PuzzleSlot slot, int damage, bool shouldPlayParticle, Action? callback) =>
        DecreaseEnduranceValue(damage, shouldPlayAnimation: true, shouldPlayParticle: true, callback);

    public void OnReceiveSniperPieceDamage(PuzzleSlot slot, Action? unlockAction, Action? deletePieceAction) =>
        DecreaseEnduranceValue(unlockAction, deletePieceAction);

    /// <summary>A hit by the match of the piece below it.</summary>
    /// <param name="releaseAction">Runs only when this was the block's last hit.</param>
    public void DecreaseEnduranceValue(Action unlockAction, Action releaseAction, Action? callback) =>
        DecreaseEnduranceValue(1, true, true, unlockAction + (_enduranceValue < 2 ? releaseAction : null) + callback);

    public void DecreaseEnduranceValue(int damage, bool shouldPlayAnimation, bool shouldPlayParticle, Action? callback)
    {
        // A hit that comes uncalled during another one takes the cell over from it.
        StopDamageAnimation();
        _enduranceValue -= damage;
        DamagedAction?.Invoke();
        _decreaseEnduranceValueCallback = callback;
        if (!shouldPlayAnimation)
        {
            FinishDecreaseEnduranceValue();
            return;
        }

        ShowBackRenderer();
        PlayDamageAnimation(shouldPlayParticle, FinishDecreaseEnduranceValue);
    }

    /// <summary>For a hit during another one, which shows both.</summary>
    public void DecreaseEnduranceValue() => _enduranceValue--;

    public void CancelDecreaseEnduranceValue() => FinishDecreaseEnduranceValue();

    /// <summary>With hits left, the one that is playing ends at once, so that the next one counts too.</summary>
    public virtual bool CancelAffectIfNeeded()
    {
        if (_enduranceValue < 1)
        {
            return false;
        }

        CancelDecreaseEnduranceValue();
        return true;
    }

    /// <summary>One hit by something beside the block, which has to go when this was its last one.</summary>
    protected void DecreaseEnduranceValue(Action? unlockAction, Action? deletePieceAction) =>
        DecreaseEnduranceValue(1, true, true, unlockAction + (_enduranceValue == 1 ? deletePieceAction : null));

    protected virtual void ShowBackRenderer()
    {
        PuzzlePieceUtility.ShowEndurance(_backRenderer, _spriteList, _enduranceValue);
        if (_enduranceValue < 1 && _underPiece != null && _target != null)
        {
            _target.IsEnabled = true;
            _target.SortingOrder = _spriteRenderer.SortingOrder - 2;
        }
    }

    protected virtual void OnDelete()
    {
        _underPiece?.Object.SetActive(true);
        DeletedAction?.Invoke(this);
    }

    protected virtual void PlayDamageAnimation(bool shouldPlayParticle, Action callback)
    {
        if (IsBreakingAsCopy)
        {
            PlayBreakingOfCopy();
        }
        else if (_pieceType is SealedPiece or PackingPiece or ColorPackingPiece or FixedPiece or BreedingFixedPiece
            && GetMostUnderPiece(false) is { Object.IsActive: true } mostUnderPiece)
        {
            mostUnderPiece.PlayMatchUnderBlockAnimation(_pieceType, null);
        }

        if (shouldPlayParticle)
        {
            PuzzleProductionGenerator.Instance.PlayDamageParticle(this, _enduranceValue);
        }

        if (IsBreakingAsCopy)
        {
            callback();
        }
        else
        {
            _damageAnimation = PlayReaction(GetDamageAnimationKey(), callback, canStopAnimation: false);
        }
    }

    protected virtual int GetDamageAnimationKey() => AnimationKey.VANISH;

    private void PlayBreakingOfCopy()
    {
        var copy = PuzzlePieceGenerator.Instance.GetPiece<PuzzleBlockPiece>(_pieceType, 1)!;
        copy._spriteRenderer.Sprite = Sprite;
        copy.Object.Position = Object.Position;
        copy.UpdateSortingOrder(0);
        copy.PlayReaction(GetDamageAnimationKey(), copy.Release, canStopAnimation: false);
    }

    /// <summary>The hit is over, by itself or because the next one cuts it short.</summary>
    private void FinishDecreaseEnduranceValue()
    {
        StopDamageAnimation();
        if (_enduranceValue < 1)
        {
            OnDelete();
        }
        else
        {
            InitRenderer();
        }

        // What follows may bring the next hit, which has a callback of its own.
        var callback = _decreaseEnduranceValueCallback;
        _decreaseEnduranceValueCallback = null;
        callback?.Invoke();
    }

    private void StopDamageAnimation()
    {
        _damageAnimation?.Stop();
        _damageAnimation = null;
    }
}
