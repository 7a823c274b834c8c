/*
 * Gathers the portraits the player owns into one flat list and lays it out over rows of several
 * slots. A click changes only _selectedIconId and the display; the profile is written by OnSave,
 * while OnBack drops the choice. Both ways out clear the new mark of the portraits that were
 * shown. Show must run before any row can be drawn, as it fills the list and reads the gold frame
 * state.
 */
namespace Brindlecourt;

/// <summary>Lists the portraits that the player may wear. A choice counts only with the save button.</summary>
public sealed class ProfileEditPresenter : WindowPresenter
{
    [FromTemplate] private ProfileEditView _view = null!;
    [FromTemplate] private ListView _list = null!;

    private readonly HashSet<ProfileIconMasterInfo> _shownNewIcons = [];
    private List<ProfileIconMasterInfo> _icons = [];
    private int _selectedIconId;
    private bool _isGoldFrame;

    private static ProfileDataAccessor Profile => UserDataAccessorManager.ProfileDataAccessor;

    protected override void OnCreate()
    {
        _selectedIconId = Profile.CurrentProfileIconId;
        _view.UpdateUserName(Profile.UserName);
        _view.OnSaved = OnSave;
        _view.OnClosed = OnBack;
        _view.OnClickUserName = OnChangeUserName;
        _list.RowShown += (row, index) => OnUpdateCell(row.Get<ProfileEditCell>()!, index);
    }

    public void Show()
    {
        // Read once per showing, so the frame does not change while the editor stays open.
        _isGoldFrame = UserDataAccessorManager.SeasonEventDataAccessor.IsGoldFrameActivated(ServerTime.UnixTimeNow);
        LoadHavingIcons();
        ShowSelection();
    }

    public override void OnBack()
    {
        ClearNewIconFlags();
        RemoveFromStack();
    }

    private void LoadHavingIcons()
    {
        var table = MasterDataAccessor.ProfileIconMasterData;
        // Portraits come from rooms whose rewards are all received and from those held in the
        // profile. A lookup may give null, hence the null-tolerant sort key; OfType drops the
        // nulls afterwards.
        var earned = MasterDataAccessor.RoomMaster.InfoList
            .Where(static room => UserDataAccessorManager.StoryProgressDataAccessor.IsReceivedAllReward(room.RoomKey))
            .Select(room => table.GetInfoByIconId(room.ProfileIconId))
            .Concat(Profile.HavingProfileIcons.Select(table.GetInfoByDictionary))
            .OrderBy(static icon => (icon?.Order, icon?.IconId));
        // The default is prepended after the sorting, so it leads whatever its Order is.
        _icons = [.. earned.Prepend(table.GetDefault()).OfType<ProfileIconMasterInfo>()];

        var perRow = _list.RowTemplate.Get<ProfileEditCell>()!.Icons.Count;
        // Rounds up so that a part-filled row counts: with 4 per row, 8 icons give 11 / 4 = 2 rows
        // and 9 give 12 / 4 = 3.
        _list.Reset((_icons.Count + perRow - 1) / perRow);
    }

    private void OnUpdateCell(ProfileEditCell cell, int rowIndex)
    {
        foreach (var (column, slot) in cell.Icons.Index())
        {
            // With 4 per row, row 2 and column 1 give index 9. Past the end the result is null,
            // which empties the slot.
            var icon = _icons.ElementAtOrDefault((rowIndex * cell.Icons.Count) + column);
            var isNew = icon is not null && Profile.IsNewProfileIcon(icon);
            slot.UpdateIcon(icon, isNew);
            slot.OnClicked = OnUpdateProfileIcon;
            if (isNew)
            {
                _shownNewIcons.Add(icon!);
            }
        }

        cell.UpdateSelections(_selectedIconId, _isGoldFrame);
    }

    private void OnUpdateProfileIcon(ProfileIconMasterInfo profileIconMaster)
    {
        _selectedIconId = profileIconMaster.IconId;
        ShowSelection();
    }

    private void ShowSelection()
    {
        _view.UpdatePortrait(ProfileIconProvider.Instance.GetProfileIcon(_selectedIconId), _isGoldFrame);
        // Only rows in sight are touched here; the others get the current selection in
        // OnUpdateCell when they appear.
        foreach (var row in _list.ShownRows)
        {
            row.Get<ProfileEditCell>()!.UpdateSelections(_selectedIconId, _isGoldFrame);
        }
    }

    private void OnChangeUserName()
    {
        if (IsTopCanvas())
        {
            PushCanvasTemplate<UserNameInputWindow>("Prefab/Common/ChangeUserName").OnAfterCloseAnimation += () => _view.UpdateUserName(Profile.UserName);
        }
    }

    private void OnSave()
    {
        SaveIfNeeded();
        OnBack();
    }

    private void SaveIfNeeded()
    {
        // An unchanged choice causes neither a write nor a request.
        if (Profile.CurrentProfileIconId != _selectedIconId)
        {
            Profile.UpdateCurrentProfileIconId(_selectedIconId);
            GlobalApiRequest.SendUpdateProfileIcon();
        }
    }

    /// <summary>A portrait that was never scrolled into sight stays new.</summary>
    private void ClearNewIconFlags()
    {
        Profile.RemoveNewProfileIcon(_shownNewIcons);
        _shownNewIcons.Clear();
    }
}
