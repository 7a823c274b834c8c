namespace Brindlecourt;

/// <summary>Where stars buy the steps of the story.</summary>
public sealed class StoryListWindow : BaseWindow<StoryListPresenter, StoryListView>
{
    public const string TemplatePath = "Prefab/MyRoom/StoryList";

    /// <summary>The last step of this story is paid, and the window is closing.</summary>
    public Action<StoryConditionMasterInfo>? OnStoryStarted { get; set; }

    /// <summary>The player lacks stars and wants to earn some. The window is closing.</summary>
    public Action? OnPlayPuzzle { get; set; }

    /// <summary>The player's current room, which is photographed if the list is about it. To be given before the list is loaded.</summary>
    public RoomAssetView? ShownRoom
    {
        set => Presenter.ShownRoom = value;
    }

    public void LoadStoryList() => Presenter.LoadStory();
}
