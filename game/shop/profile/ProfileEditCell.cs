/*
 * Holds the portrait slots of one list row and spreads the selection over them.
 */
namespace Brindlecourt;

/// <summary>A row of portraits in the editor.</summary>
public sealed class ProfileEditCell : Behaviour
{
    [FromTemplate] private ProfileIconCell[] _icons = [];

    public IReadOnlyList<ProfileIconCell> Icons => _icons;

    public void UpdateSelections(int selectingIconId, bool isGoldFrame)
    {
        foreach (var icon in _icons)
        {
            // An empty slot has no IconId, and null equals no id, so it is never selected.
            icon.UpdateSelection(icon.ProfileMaster?.IconId == selectingIconId, isGoldFrame);
        }
    }
}
