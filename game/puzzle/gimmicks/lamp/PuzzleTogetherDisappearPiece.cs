/*
 * Turns every kind of hit into one change from dark to burning. The hit methods and ApplyInfo all
 * lead to ChangeIfNeeded, which holds the caller's callback until the change is over;
 * FinishChangeAnimation then runs it and raises Changed. The lamp set listens to Changed and calls
 * Disappear once all its lamps burn and their cells are unlocked. Init clears Changed, so a
 * listener has to subscribe after it.
 */
namespace Brindlecourt;

/// <summary>An oil lamp that any hit lights. When all lamps of the board burn, they go together.</summary>
public sealed class PuzzleTogetherDisappearPiece : PuzzlePiece, IAffectedToAdjacentMatchPuzzleObject, IReceiveDamagePuzzleObject
{
    private const string CHANGE_SE = "SE/ChangeTogetherDisappearPiece";

    [FromTemplate] private Sprite _beforeSprite = null!;
    [FromTemplate] private Sprite _afterSprite = null!;

    private Action? _changeAnimationCallback;

    public event Action? Changed;

    public bool IsChanged { get; private set; }

    /// <summary>
    /// True from the hit to the end of the change, even for a hit without a callback, because
    /// OnChange is always part of the stored delegate.
    /// </summary>
    public bool IsChanging => _changeAnimationCallback != null;

    public bool ShouldAffectedToAdjacentMatch => !IsChanged;

    public bool ShouldReceiveDamage => !IsChanged;

    /// <summary>
    /// A hit only lights the lamp; the set deletes it later through the stage.
    /// </summary>
    public bool ShouldDeleteWhenDamage => false;

    public override void Init(Action<ReuseBehaviour> releaseAction)
    {
        base.Init(releaseAction);
        IsChanged = false;
        // The set never takes its handler off, so a reused lamp would still report to its earlier
        // listener.
        Changed = null;
        _changeAnimationCallback = null;
        _spriteRenderer.Sprite = _beforeSprite;
    }

    /// <summary>With an endurance it burns from the start.</summary>
    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        PlayIdleAnimation();
        if (pieceInfo.EnduranceValue > 0)
        {
            ChangeIfNeeded(null, shouldPlayAnimation: false);
        }
    }

    public bool CancelAffectIfNeeded() => false;

    public void OnMatchAtAdjacent(PuzzlePieceInfo? pieceInfo, Action? unlockAction, Action? deletePieceAction) =>
        ChangeIfNeeded(unlockAction, shouldPlayAnimation: true);

    public void OnReceiveExplosionDamage(PuzzleSlot slot, int damage, Action? callback) =>
        ChangeIfNeeded(callback, shouldPlayAnimation: true);

    public void OnReceiveAllPieceEraserDamage(PuzzleSlot slot, int damage, Action? callback) =>
        ChangeIfNeeded(callback, shouldPlayAnimation: true);

    public void OnReceiveSniperPieceDamage(PuzzleSlot slot, Action? unlockAction, Action? deletePieceAction) =>
        ChangeIfNeeded(unlockAction, shouldPlayAnimation: true);

    public void OnReceiveEtcDamage(PuzzleSlot slot, int damage, bool shouldPlayParticle, Action? callback) =>
        ChangeIfNeeded(callback, shouldPlayAnimation: true);

    /// <param name="callback">Comes at once from a lamp that a block hides, or the others would burn for ever.</param>
    public void Disappear(Action callback)
    {
        if (Object.IsActive)
        {
            PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.TogetherDisappearPieceParticle, Object.Position);
        }

        PlayAwaitedAnimation(AnimationKey.DISAPPEAR, callback);
    }

    private void ChangeIfNeeded(Action? callback, bool shouldPlayAnimation)
    {
        // A lamp already lit, or still changing, answers at once, so the hit is not left waiting
        // and Changed is not raised again.
        if (IsChanged)
        {
            callback?.Invoke();
            return;
        }

        IsChanged = true;
        _spriteRenderer.Sprite = _afterSprite;
        // The caller's callback runs before OnChange, so a lock that it lifts is gone when the set
        // checks the cells.
        _changeAnimationCallback = callback + OnChange;
        if (shouldPlayAnimation)
        {
            SEManager.Instance?.Play(CHANGE_SE);
            PlayReaction(AnimationKey.CHANGE, FinishChangeAnimation, canStopAnimation: false);
        }
        else
        {
            FinishChangeAnimation();
        }
    }

    private void FinishChangeAnimation()
    {
        // The loop starts before the callback, which can lead straight to Disappear; started
        // afterwards, it would replace that animation.
        PlayLoopAnimation(AnimationKey.IDLE);
        var callback = _changeAnimationCallback;
        _changeAnimationCallback = null;
        callback?.Invoke();
    }

    private void OnChange() => Changed?.Invoke();
}
