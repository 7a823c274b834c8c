namespace Brindlecourt;

/// <summary>Joins the tiles of all belts into one picture.</summary>
public sealed class PuzzleBeltConveyorBackgroundSpriteSynthesizer(PuzzleBeltConveyorBackgroundSpriteInfo spriteInfo, List<PuzzleSlot> slots)
    : NineSliceSpriteSynthesizer(additionalSize: 1)
{
    protected override Sprite? GetSprite()
    {
        if (slots.Find(slot => slot.Position == _slotPosition) is not { RelatedPosition: var next }
            || slots.Find(slot => slot.RelatedPosition == _slotPosition) is not { Position: var previous })
        {
            return null;
        }

        // Where a belt jumps back to its start, it runs straight out of one cell and straight into the other.
        var to = DirectionTypeUtility.GetDirectionType(_slotPosition, next);
        var from = DirectionTypeUtility.IsNeighbor(_slotPosition, previous)
            ? DirectionTypeUtility.GetDirectionType(_slotPosition, previous)
            : DirectionTypeUtility.GetReverseDirectionType(to);
        return spriteInfo.GetSprite(
            from, DirectionTypeUtility.IsNeighbor(_slotPosition, next) ? to : DirectionTypeUtility.GetReverseDirectionType(from));
    }
}
