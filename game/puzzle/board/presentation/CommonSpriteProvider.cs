/*
 * Turns enum values for pieces, bombs, items, bonuses and goals into sprites that the template
 * supplies. The lookups only read fields and change nothing, so they can be called in any order
 * once the template has filled them. GetBasicPieceSprite and GetBombSprite are the base: the
 * lookups for benefits, clear bonuses, ranking goals and stage goals pass colours and bomb sizes
 * on to them. A value that no arm matches travels back through that chain as null instead of
 * throwing, so callers of the nullable lookups must be ready to show nothing.
 */
namespace Brindlecourt;

/// <summary>The icons that many screens share, by what they stand for. What has no icon gives none.</summary>
public sealed partial class CommonSpriteProvider : SingletonBehaviour<CommonSpriteProvider>
{
    /// <summary>
    /// The six colours also reach stage goals and ranking goals, since both lookups pass through
    /// GetBasicPieceSprite. The null! only quiets the compiler: a field that the template leaves
    /// unset stays null behind a type that promises a sprite.
    /// </summary>
    [FromTemplate] private Sprite _greenSprite = null!;
    [FromTemplate] private Sprite _redSprite = null!;
    [FromTemplate] private Sprite _yellowSprite = null!;
    [FromTemplate] private Sprite _blueSprite = null!;
    [FromTemplate] private Sprite _purpleSprite = null!;
    [FromTemplate] private Sprite _pinkSprite = null!;
    /// <summary>
    /// GetBombSprite picks among these four by size. Stage goals, continue benefits and clear
    /// bonuses go through it too, so a changed picture shows in all of them.
    /// </summary>
    [FromTemplate] private Sprite _smallBombSprite = null!;
    [FromTemplate] private Sprite _mediumBombSprite = null!;
    [FromTemplate] private Sprite _largeBombSprite = null!;
    [FromTemplate] private Sprite _oversizedBombSprite = null!;
    /// <summary>
    /// Shared by the continue benefits, the clear bonuses and the stage goals. Ranking goals use
    /// _eventGoalOneColorEraser instead.
    /// </summary>
    [FromTemplate] private Sprite _oneColorEraserSprite = null!;
    /// <summary>
    /// Handed out as it is by the property below, while a stage goal for the same piece shows
    /// _obstaclePieceClearIcon.
    /// </summary>
    [FromTemplate] private Sprite _obstaclePieceSprite = null!;
    [FromTemplate] private Sprite _supportItem1Sprite = null!;
    [FromTemplate] private Sprite _supportItem2Sprite = null!;
    [FromTemplate] private Sprite _supportItem3Sprite = null!;
    [FromTemplate] private Sprite _eraseOnePieceSprite = null!;
    [FromTemplate] private Sprite _eraseCrossPiecesSprite = null!;
    [FromTemplate] private Sprite _swapPiecesSprite = null!;
    /// <summary>
    /// From here to _transparentCoverSlotClearIcon, each picture answers to one PuzzleGoalType in
    /// GetGoalIconSprite. A new goal of this kind needs a field here and an arm there; with the
    /// field alone, the lookup still gives null.
    /// </summary>
    [FromTemplate] private Sprite _hiddenObjectClearIcon = null!;
    [FromTemplate] private Sprite _breedingPieceClearIcon = null!;
    [FromTemplate] private Sprite _obstaclePieceClearIcon = null!;
    [FromTemplate] private Sprite _risingPieceClearIcon = null!;
    [FromTemplate] private Sprite _fallingQuotaPieceClearIcon = null!;
    [FromTemplate] private Sprite _weakQuotaPieceClearIcon = null!;
    [FromTemplate] private Sprite _durabilityQuotaPieceClearIcon = null!;
    [FromTemplate] private Sprite _breedingSourcePieceClearIcon = null!;
    [FromTemplate] private Sprite _sniperPieceClearIcon = null!;
    [FromTemplate] private Sprite _sealedPieceClearIcon = null!;
    [FromTemplate] private Sprite _fixedPieceClearIcon = null!;
    [FromTemplate] private Sprite _packingPieceClearIcon = null!;
    [FromTemplate] private Sprite _colorPackingPieceClearIcon = null!;
    [FromTemplate] private Sprite _inclusionPieceClearIcon = null!;
    [FromTemplate] private Sprite _breedingFloorClearIcon = null!;
    [FromTemplate] private Sprite _blastQuotaPieceClearIcon = null!;
    [FromTemplate] private Sprite _colorChangePieceClearIcon = null!;
    [FromTemplate] private Sprite _damageReleasePassThroughSlotClearIcon = null!;
    [FromTemplate] private Sprite _autoMovePieceClearIcon = null!;
    [FromTemplate] private Sprite _hardObstaclePieceClearIcon = null!;
    [FromTemplate] private Sprite _colorErasePieceClearIcon = null!;
    [FromTemplate] private Sprite _weakFixedPieceClearIcon = null!;
    [FromTemplate] private Sprite _semiPermanentQuotaPieceClearIcon = null!;
    [FromTemplate] private Sprite _durabilityObstaclePieceClearIcon = null!;
    [FromTemplate] private Sprite _durabilitySniperPieceClearIcon = null!;
    [FromTemplate] private Sprite _switchingQuotaPieceClearIcon = null!;
    /// <summary>
    /// Answers to PuzzleGoalType.ConnectionArea, whose name differs a little from the field's.
    /// </summary>
    [FromTemplate] private Sprite _connectAreaClearIcon = null!;
    [FromTemplate] private Sprite _transparentCoverSlotClearIcon = null!;
    /// <summary>
    /// Stands for extra moves in two places: the continue benefit ActionCount and the clear bonus
    /// AddActionCount.
    /// </summary>
    [FromTemplate] private Sprite _actionCountBenefits = null!;
    [FromTemplate] private Sprite _timeLimitPieceBenefits = null!;
    /// <summary>
    /// Red is the one colour with a picture of its own for ranking goals; the other colours there
    /// borrow the basic piece sprites.
    /// </summary>
    [FromTemplate] private Sprite _eventGoalBasicPieceRed = null!;
    /// <summary>
    /// One picture for bombs of all sizes, because RankingEventGoalType.Bomb carries no size.
    /// </summary>
    [FromTemplate] private Sprite _eventGoalBomb = null!;
    [FromTemplate] private Sprite _eventGoalOneColorEraser = null!;
    [FromTemplate] private Sprite _extraRankingGoalActionCount = null!;
    [FromTemplate] private Sprite _balloonEventLife = null!;

    public Sprite ObstaclePieceSprite => _obstaclePieceSprite;

    /// <summary>
    /// The default arm also catches numbers that name no listed colour. GetRankingEventGoalIcon
    /// relies on this, as it casts a computed number to this enum without checking its range.
    /// </summary>
    public Sprite? GetBasicPieceSprite(MatchingPuzzlePieceType matchingPuzzlePieceType) => matchingPuzzlePieceType switch
    {
        MatchingPuzzlePieceType.Green => _greenSprite,
        MatchingPuzzlePieceType.Red => _redSprite,
        MatchingPuzzlePieceType.Yellow => _yellowSprite,
        MatchingPuzzlePieceType.Blue => _blueSprite,
        MatchingPuzzlePieceType.Purple => _purpleSprite,
        MatchingPuzzlePieceType.Pink => _pinkSprite,
        _ => null,
    };

    /// <summary>
    /// GetBenefitsSprite and GetContinuousClearBonusIcon cast computed numbers to PuzzleBombType
    /// and leave it to the default arm to turn those that fit no size into null.
    /// </summary>
    public Sprite? GetBombSprite(PuzzleBombType bombType) => bombType switch
    {
        PuzzleBombType.Small => _smallBombSprite,
        PuzzleBombType.Medium => _mediumBombSprite,
        PuzzleBombType.Large => _largeBombSprite,
        PuzzleBombType.Oversized => _oversizedBombSprite,
        _ => null,
    };

    public Sprite? GetSupportItemSprite(PuzzleSupportItemTypes supportItemType) => supportItemType switch
    {
        PuzzleSupportItemTypes.SupportItem1 => _supportItem1Sprite,
        PuzzleSupportItemTypes.SupportItem2 => _supportItem2Sprite,
        PuzzleSupportItemTypes.SupportItem3 => _supportItem3Sprite,
        _ => null,
    };

    public Sprite? GetSubItemSprite(PuzzleSubItemType subItemType) => subItemType switch
    {
        PuzzleSubItemType.EraseOnePiece => _eraseOnePieceSprite,
        PuzzleSubItemType.EraseCrossPieces => _eraseCrossPiecesSprite,
        PuzzleSubItemType.SwapPieces => _swapPiecesSprite,
        _ => null,
    };

    /// <summary>
    /// What is not named here is taken for a bomb, and its distance from SmallBomb becomes the
    /// PuzzleBombType: SmallBomb gives 0, the member numbered one higher gives 1. This holds only
    /// while the bomb members of both enums stand in the same order without gaps and PuzzleBombType
    /// starts at 0. Moving or inserting a member in either enum shows the wrong size without any
    /// error.
    /// </summary>
    public Sprite? GetBenefitsSprite(PuzzleContinueBenefitsType benefitsType) => benefitsType switch
    {
        PuzzleContinueBenefitsType.ActionCount => _actionCountBenefits,
        PuzzleContinueBenefitsType.TimeLimitPiece => _timeLimitPieceBenefits,
        PuzzleContinueBenefitsType.OneColorEraser => _oneColorEraserSprite,
        _ => GetBombSprite((PuzzleBombType)(benefitsType - PuzzleContinueBenefitsType.SmallBomb)),
    };

    /// <summary>
    /// Works out bombs by the same distance as GetBenefitsSprite, but counted from this enum's own
    /// SmallBomb, so the order of ContinuousClearBonusType must also follow PuzzleBombType. A bonus
    /// that is no bomb needs its own arm above the default, or it may come out as a bomb.
    /// </summary>
    public Sprite? GetContinuousClearBonusIcon(ContinuousClearBonusType bonusType) => bonusType switch
    {
        ContinuousClearBonusType.OneColorEraser => _oneColorEraserSprite,
        ContinuousClearBonusType.AddActionCount => _actionCountBenefits,
        _ => GetBombSprite((PuzzleBombType)(bonusType - ContinuousClearBonusType.SmallBomb)),
    };

    /// <summary>
    /// Colours are found by their distance from PieceGreen, which gives 0, so the piece members
    /// must follow the order of MatchingPuzzlePieceType, with Green at 0. PieceRed has to be caught
    /// before that step: the distance would lead to the plain red sprite, not to the event's own
    /// picture.
    /// </summary>
    public Sprite? GetRankingEventGoalIcon(RankingEventGoalType goalType) => goalType switch
    {
        RankingEventGoalType.Bomb => _eventGoalBomb,
        RankingEventGoalType.OneColorEraser => _eventGoalOneColorEraser,
        RankingEventGoalType.PieceRed => _eventGoalBasicPieceRed,
        _ => GetBasicPieceSprite((MatchingPuzzlePieceType)(goalType - RankingEventGoalType.PieceGreen)),
    };

    public Sprite GetExtraRankingEventGoalIcon(ExtraRankingGoalType goalType) => _extraRankingGoalActionCount;

    public Sprite GetBalloonEventLife() => _balloonEventLife;

    /// <summary>
    /// The goal type alone decides, except for two kinds: BasicPiece also reads the goal's colour
    /// and Bomb its size. For those two, null can also mean that the goal is known but its colour
    /// or size has no sprite.
    /// </summary>
    public Sprite? GetGoalIconSprite(PuzzleGoalInfo goalInfo) => goalInfo.GoalType switch
    {
        PuzzleGoalType.BasicPiece => GetBasicPieceSprite(goalInfo.MatchingPieceType),
        PuzzleGoalType.Bomb => GetBombSprite(goalInfo.BombType),
        PuzzleGoalType.OneColorEraser => _oneColorEraserSprite,
        PuzzleGoalType.HiddenObject => _hiddenObjectClearIcon,
        PuzzleGoalType.BreedingPiece => _breedingPieceClearIcon,
        PuzzleGoalType.ObstaclePiece => _obstaclePieceClearIcon,
        PuzzleGoalType.RisingPiece => _risingPieceClearIcon,
        PuzzleGoalType.FallingQuotaPiece => _fallingQuotaPieceClearIcon,
        PuzzleGoalType.WeakQuotaPiece => _weakQuotaPieceClearIcon,
        PuzzleGoalType.DurabilityQuotaPiece => _durabilityQuotaPieceClearIcon,
        PuzzleGoalType.BreedingSourcePiece => _breedingSourcePieceClearIcon,
        PuzzleGoalType.SniperPiece => _sniperPieceClearIcon,
        PuzzleGoalType.SealedPiece => _sealedPieceClearIcon,
        PuzzleGoalType.FixedPiece => _fixedPieceClearIcon,
        PuzzleGoalType.PackingPiece => _packingPieceClearIcon,
        PuzzleGoalType.ColorPackingPiece => _colorPackingPieceClearIcon,
        PuzzleGoalType.InclusionPiece => _inclusionPieceClearIcon,
        PuzzleGoalType.BreedingFloor => _breedingFloorClearIcon,
        PuzzleGoalType.BlastQuotaPiece => _blastQuotaPieceClearIcon,
        PuzzleGoalType.ColorChangePiece => _colorChangePieceClearIcon,
        PuzzleGoalType.DamageReleasePassThroughSlot => _damageReleasePassThroughSlotClearIcon,
        PuzzleGoalType.AutoMovePiece => _autoMovePieceClearIcon,
        PuzzleGoalType.HardObstaclePiece => _hardObstaclePieceClearIcon,
        PuzzleGoalType.ColorErasePiece => _colorErasePieceClearIcon,
        PuzzleGoalType.WeakFixedPiece => _weakFixedPieceClearIcon,
        PuzzleGoalType.SemiPermanentQuotaPiece => _semiPermanentQuotaPieceClearIcon,
        PuzzleGoalType.DurabilityObstaclePiece => _durabilityObstaclePieceClearIcon,
        PuzzleGoalType.DurabilitySniperPiece => _durabilitySniperPieceClearIcon,
        PuzzleGoalType.SwitchingQuotaPiece => _switchingQuotaPieceClearIcon,
        PuzzleGoalType.ConnectionArea => _connectAreaClearIcon,
        PuzzleGoalType.TransparentCoverSlot => _transparentCoverSlotClearIcon,
        _ => null,
    };
}
