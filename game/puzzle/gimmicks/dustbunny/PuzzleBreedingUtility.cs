namespace Brindlecourt;

/// <summary>Where pieces and floors that breed can spread to.</summary>
public static class PuzzleBreedingUtility
{
    /// <summary>Whether anything that breeds can come to lie over a piece of the kind.</summary>
    public static bool CanCover(PuzzlePieceType pieceType) => PuzzlePieceKind.Of(pieceType).CanBreedOver;

    /// <summary>A random neighbour that can be bred into and is on the same side of the walls; none when there is no such one.</summary>
    public static PuzzleSlot? GetBreedSlotIfNeeded(
        PuzzleStage stage, Vector2Int sourcePosition, Predicate<PuzzleSlot> canBreedSlotFunc)
    {
        foreach (var directionType in EnumUtility.GetAllInList<DirectionType>().Shuffle())
        {
            var position = DirectionTypeUtility.GetAdvancedVector2Int(sourcePosition, directionType, 1);
            if (stage.SlotSet.GetSlot(position) is { } slot && canBreedSlotFunc(slot)
                && !stage.Setting.MoatSetting.ExistMoat(sourcePosition, position))
            {
                return slot;
            }
        }

        return null;
    }
}
