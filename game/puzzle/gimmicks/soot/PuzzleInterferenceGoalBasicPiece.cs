namespace Brindlecourt;

/// <summary>
/// A sooty piece, which counts for no goal and blackens the plain pieces of its match. Any other hit only knocks the soot off.
/// </summary>
public sealed class PuzzleInterferenceGoalBasicPiece : MatchingPuzzleGimmickPiece
{
    private const string MATCH_SE = "SE/MatchInterferenceGoalBasicPiece";

    /// <summary>The clean piece, seen behind the soot while that comes or goes.</summary>
    [FromTemplate] private SpriteRenderer _basicPieceRenderer = null!;

    public bool IsMatch { get; set; }

    /// <summary>It was a plain piece until this match.</summary>
    public bool IsChangedWithBasicPiece { get; set; }

    /// <summary>A second blast has come during the first, and takes the clean piece as well.</summary>
    public bool IsMultipleDamage { get; private set; }

    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        (IsMatch, IsChangedWithBasicPiece, IsMultipleDamage) = (false, false, false);
        _basicPieceRenderer.Masking = Masking.VisibleOutside;
        _basicPieceRenderer.Sprite = CommonSpriteProvider.Instance.GetBasicPieceSprite(MatchingPieceType);
    }

    public override void ResetState()
    {
        base.ResetState();
        if (IsAlive)
        {
            _spriteRenderer.Color = Color.White;
            _basicPieceRenderer.IsEnabled = false;
        }
    }

    public override void UpdateSortingOrder(int additionalOrder)
    {
        base.UpdateSortingOrder(additionalOrder + 1);
        PuzzlePieceUtility.UpdateSortingOrder(_basicPieceRenderer, _pieceType, additionalOrder);
    }

    public override void PlayMatchUnderBlockAnimation(PuzzlePieceType topPieceType, Action? callback)
    {
        SEManager.Instance?.Play(MATCH_SE);
        base.PlayMatchUnderBlockAnimation(topPieceType, callback);
    }

    public override void PlayMatchAnimation(Action? callback)
    {
        SEManager.Instance?.Play(MATCH_SE);
        base.PlayMatchAnimation(callback);
    }

    public override void OnReceiveDamage(PuzzleSlot slot, bool isAllPieceEraser, bool isBomb, bool shouldPlayParticle, Action? callback)
    {
        _basicPieceRenderer.IsEnabled = true;
        base.OnReceiveDamage(slot, isAllPieceEraser, isBomb, shouldPlayParticle, callback);
    }

    public override void OnReceiveSniperPieceDamage(PuzzleSlot slot, Action? unlockAction, Action? deletePieceAction) =>
        OnReceiveDamage(slot, isAllPieceEraser: false, isBomb: true, shouldPlayParticle: true, unlockAction + deletePieceAction);

    public override void OnReceiveEtcDamage(PuzzleSlot slot, int damage, bool shouldPlayParticle, Action? callback) =>
        OnReceiveDamage(slot, isAllPieceEraser: false, isBomb: true, shouldPlayParticle, callback);

    public void SetMultipleDamage() => IsMultipleDamage = true;

    /// <summary>The soot settles on the clean piece.</summary>
    public void PlayAppearAnimation(Action callback)
    {
        _basicPieceRenderer.IsEnabled = true;
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.AppearInterferenceGoalBasicPieceParticle, Object.Position);
        PlayAwaitedAnimation(AnimationKey.APPEAR, ResetState + callback);
    }
}
