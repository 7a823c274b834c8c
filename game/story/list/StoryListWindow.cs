namespace Brindlecourt;

/// <summary>Where stars buy the steps of the story.</summary>
public sealed class StoryListWindow : BaseWindow<StoryListPresenter, StoryListView>
{
    public const string TemplatePath = "Prefab/MyRoom/StoryList";

    /// <summary>The last step of this story is paid, and the window is closing.</summary>
    public Action<StoryConditionMasterInfo>? OnStoryStarted { get; set; }

    /// <summary>The player lacks stars and wants to earn some. The window is closing.</summary>
    public Action? OnPlayPuzzle { get; set; }

    /// <summary>By the room's key, with the names of what to outline. Answers null when there is no photograph.</summary>
    public Func<string, IEnumerable<string>, RoomPicture?>? PhotographRoom
    {
        set => Presenter.PhotographRoom = value;
    }

    public void LoadStoryList() => Presenter.LoadStory();
}
