namespace Brindlecourt;

/// <summary>From which stage on the player can use what.</summary>
public static class PuzzleTutorialUtility
{
    public static int GetUsableSupportItemStageNo(PuzzleSupportItemTypes supportItemType) => supportItemType switch
    {
        PuzzleSupportItemTypes.SupportItem1 => 12,
        PuzzleSupportItemTypes.SupportItem2 => 16,
        PuzzleSupportItemTypes.SupportItem3 => 20,
        _ => 0,
    };
}
