/*
 * A hit first sends off the spoonfuls, then shows the new number, and only then goes to the base
 * class with its full damage.
 */
namespace Brindlecourt;

/// <summary>A honey pot. Each hit sends a spoonful to the goal, until the number on it has run out.</summary>
public sealed class PuzzleDurabilityQuotaPiece : PuzzleEnduranceDamageablePiece
{
    [FromTemplate] private SpriteRendererNo _enduranceValueRenderer = null!;
    [FromTemplate] private Sprite _productionSprite = null!;

    public override void UpdateSortingOrder(int additionalOrder)
    {
        base.UpdateSortingOrder(0);
        _enduranceValueRenderer.ChangeSortingOrder(_spriteRenderer.SortingOrder);
    }

    protected override void OnDamage(int damage, bool shouldPlayParticle, bool isReceivedExplosion, bool isAllPieceEraser, Action? callback)
    {
        var stage = PuzzleStage.Of(Object)!;
        // Capped by what is left: with 3 in the pot and a damage of 5, three spoonfuls fly.
        for (var i = 0; i < Math.Min(_enduranceValue, damage); i++)
        {
            PuzzlePieceFlyer.PlayPieceProduction(stage, _pieceType, Object.Position, _productionSprite);
        }

        // Works out the remainder itself, ahead of the base call; 3 less 5 gives -2, which the
        // renderer shows as 0.
        UpdateRenderer(_spriteRenderer, _enduranceValue - damage);
        base.OnDamage(damage, shouldPlayParticle, isReceivedExplosion, isAllPieceEraser, callback);
    }

    /// <summary>
    /// Changes only the number; the sprite renderer passed in is left alone.
    /// </summary>
    protected override void UpdateRenderer(SpriteRenderer renderer, int enduranceValue) =>
        _enduranceValueRenderer.SetNo(Math.Max(0, enduranceValue));

    protected override int GetDamageAnimationKey() => _enduranceValue >= 1 ? AnimationKey.DAMAGE : AnimationKey.VANISH;
}
