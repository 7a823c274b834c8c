namespace Brindlecourt;

/// <summary>The card of a room, with the face of the figure that lives there.</summary>
public sealed class StoryReplaySelectRoomCell : Behaviour
{
    [FromTemplate] private Button _button = null!;
    [FromTemplate] private Image _characterIcon = null!;
    [FromTemplate] private Label _roomName = null!;

    public void UpdateCell(RoomMasterInfo room, Sprite? characterIcon, Action onClicked)
    {
        _roomName.Text = StringMasterData.Get(room.RoomTitleKey);
        _characterIcon.Sprite = characterIcon;
        _characterIcon.IsEnabled = characterIcon is not null;
        _button.AddSafeClickEvent(onClicked);
    }
}

/// <summary>The rooms that the player can enter.</summary>
public sealed class StoryReplaySelectRoomAdapter : StoryListAdapter<StoryReplaySelectRoomCell>;
