namespace Brindlecourt;

/// <summary>Makes the cells of a board, each from the template of its kind.</summary>
public static class PuzzleSlotCreator
{
    private const string SLOT_SET_NAME = "SlotSet";

    /// <summary>The board's cells with all that lies in them, below <paramref name="parent"/>.</summary>
    public static PuzzleSlotSet Create(PuzzleStageSetting puzzleStageSetting, SceneObject parent)
    {
        var slotSet = new SceneObject(SLOT_SET_NAME, parent).AddComponent<PuzzleSlotSet>();
        slotSet.Object.LocalPosition = PuzzleStageSetting.GetZeroPosition();
        foreach (var slotInfo in puzzleStageSetting.SlotSetting.InfoList)
        {
            slotSet.AddSlot(CreateSlot(slotSet.Object, slotInfo));
        }

        return slotSet;
    }

    /// <summary>Puts a cell of another kind in the place of this one, with a piece like the one that lay in it.</summary>
    public static PuzzleSlot ChangeSlot(PuzzleSlot source, PuzzleSlotType slotType)
    {
        var slotInfo = new PuzzleSlotInfo(source) { SlotType = slotType, RelatedPosition = source.RelatedPosition };
        var slotSet = source.Object.Parent!.Get<PuzzleSlotSet>()!;
        var slot = CreateSlot(slotSet.Object, slotInfo);
        slotSet.AddSlot(slot);
        source.ResetPiece();
        source.Object.Destroy();
        return slot;
    }

    private static PuzzleSlot CreateSlot(SceneObject parent, PuzzleSlotInfo slotInfo)
    {
        var slot = Templates.Make<PuzzleSlot>(GetTemplatePath(slotInfo.SlotType), parent);
        slot.Init(slotInfo);
        return slot;
    }

    private static string GetTemplatePath(PuzzleSlotType slotType) => slotType switch
    {
        PuzzleSlotType.PassThrough => "Prefab/Puzzle/PuzzlePassThroughSlot",
        PuzzleSlotType.BeltConveyor or PuzzleSlotType.TransparentBeltConveyor => "Prefab/Puzzle/PuzzleBeltConveyorSlot",
        PuzzleSlotType.DamageReleaseSlot or PuzzleSlotType.TransparentDamageReleaseSlot => "Prefab/Puzzle/PuzzleDamageReleaseSlot",
        PuzzleSlotType.DamageReleasePassThroughSlot => "Prefab/Puzzle/PuzzleDamageReleasePassThroughSlot",
        PuzzleSlotType.AutoMovePieceSlot => "Prefab/Puzzle/PuzzleAutoMovePieceSlot",
        PuzzleSlotType.TransparentCoverSlot => "Prefab/Puzzle/PuzzleTransparentCoverSlot",
        PuzzleSlotType.ColorChangeSlot => "Prefab/Puzzle/PuzzleColorChangeSlot",
        _ => "Prefab/Puzzle/PuzzleSlot",
    };
}
