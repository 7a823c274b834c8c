namespace Brindlecourt;

/// <summary>The card of a finished story.</summary>
public sealed class StoryReplayCell : Behaviour
{
    [FromTemplate] private Label _description = null!;
    [FromTemplate] private Image _icon = null!;
    [FromTemplate] private Button _playButton = null!;

    public void UpdateCell(StoryConditionMasterInfo story, Sprite icon, Action onClicked)
    {
        _description.Text = StringMasterData.Get(story.StoryDescriptionKey);
        _icon.Sprite = icon;
        _playButton.AddSafeClickEvent(onClicked);
    }
}

/// <summary>The finished stories of one room.</summary>
public sealed class StoryReplayAdapter : StoryListAdapter<StoryReplayCell>;
