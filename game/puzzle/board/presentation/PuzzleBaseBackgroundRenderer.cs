/*
 * Lays one nine-slice picture on the BaseBackground layer, under the cells whose slot type is in a
 * fixed list; the base class finds the cells and centres the picture.
 */
using static Brindlecourt.PuzzleSlotType;

namespace Brindlecourt;

/// <summary>The board itself with its brass rim.</summary>
public sealed class PuzzleBaseBackgroundRenderer : PuzzleBackgroundRenderer
{
    private const string PARENT_NAME = "BaseBackground";

    public override void Init(PuzzleStage stage)
    {
        Object.Name = PARENT_NAME;
        // A slot type left out of this list gets no ground from this renderer.
        CreateNineSliceSprite(stage, PuzzleSortingLayerType.BaseBackground, [
            Normal, PassThrough, BeltConveyor, TransparentBeltConveyor, DamageReleaseSlot, TransparentDamageReleaseSlot,
            DamageReleasePassThroughSlot, TransparentCoverSlot, ColorChangeSlot]);
    }
}
