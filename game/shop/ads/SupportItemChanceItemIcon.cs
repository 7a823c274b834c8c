namespace Brindlecourt;

/// <summary>One of the support items that a film can bring.</summary>
public sealed class SupportItemChanceItemIcon : Behaviour
{
    [FromTemplate] private PuzzleSupportItemTypes _supportItemType = PuzzleSupportItemTypes.SupportItem1;

    public PuzzleSupportItemTypes SupportItemType => _supportItemType;
}
