/*
 * One slot in a row of portraits, filled by UpdateIcon and then marked by UpdateSelection. The row
 * compares ProfileMaster with the chosen id, so the slot must be filled first.
 */
namespace Brindlecourt;

/// <summary>A portrait to choose.</summary>
public sealed class ProfileIconCell : Behaviour
{
    [FromTemplate] private Button _button = null!;
    [FromTemplate] private ProfileIcon _profileIcon = null!;
    [FromTemplate] private SceneObject _checkMark = null!;
    [FromTemplate] private SceneObject _newBadge = null!;

    /// <summary>Null for a place beyond the last portrait.</summary>
    public ProfileIconMasterInfo? ProfileMaster { get; private set; }

    public Action<ProfileIconMasterInfo>? OnClicked { get; set; }

    /// <summary>
    /// ProfileMaster is not null here, because a slot without one is inactive and takes no clicks.
    /// </summary>
    protected override void OnCreate() => _button.AddSafeClickEvent(() => OnClicked?.Invoke(ProfileMaster!));

    public void UpdateIcon(ProfileIconMasterInfo? profileMaster, bool isNew)
    {
        ProfileMaster = profileMaster;
        Object.SetActive(profileMaster is not null);
        _newBadge.SetActive(isNew);
        if (profileMaster is not null)
        {
            _profileIcon.UpdateIcon(ProfileIconProvider.Instance.GetProfileIcon(profileMaster.ItemKey));
        }
    }

    /// <summary>
    /// The gold frame replaces the check mark: a selected portrait shows one or the other, an
    /// unselected one neither.
    /// </summary>
    public void UpdateSelection(bool isSelecting, bool isGoldFrame)
    {
        _profileIcon.UpdateGoldFrame(isSelecting && isGoldFrame);
        _checkMark.SetActive(isSelecting && !isGoldFrame);
    }
}
