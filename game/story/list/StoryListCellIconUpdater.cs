namespace Brindlecourt;

/// <summary>Gives the cards of the story list their icons, and its head the picture of the room.</summary>
public sealed class StoryListCellIconUpdater : StoryIconLoader
{
    private const string StoryListImageName = "StoryListIllust";

    private readonly Dictionary<StoryListCell, Routine> _loadingRoutines = [];

    public void UpdateCellIcon(StoryListCell cell, StoryConditionMasterInfo story)
    {
        CancelLoading(cell);
        cell.UpdateIcon(null);
        _loadingRoutines[cell] = StartRoutine(LoadStoryIcon(story, cell.UpdateIcon));
    }

    /// <summary>A card that is used for another story must not get the late icon of its former one.</summary>
    public void CancelLoading(StoryListCell cell) => _loadingRoutines.GetValueOrDefault(cell)?.Stop();

    public void LoadIcon(StoryConditionMasterInfo story, Action<Sprite> onLoaded) => StartRoutine(LoadStoryIcon(story, onLoaded));

    public void UpdateStoryListImage(RoomMasterInfo? room, Action<Sprite?> onLoaded) =>
        StartRoutine(LoadFromAtlas(room, StoryListImageName, onLoaded));
}
