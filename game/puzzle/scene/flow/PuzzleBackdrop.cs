namespace Brindlecourt;

/// <summary>What can be seen around the board: the place that the stage belongs to. The harder the stage, the later the evening.</summary>
public sealed class PuzzleBackdrop : Behaviour
{
    private const string PlaceOfEvents = "park";

    [FromTemplate] private Image[] _layers = [];
    [FromTemplate] private Color _normalLight = Color.White;
    [FromTemplate] private Color _hardLight = Color.White;
    [FromTemplate] private Color _ultimateLight = Color.White;

    /// <summary>A stage of the house lies in the room that its star restores. Everything else is played in the park.</summary>
    public static string PlaceOf(PuzzlePlayMode.Mode mode, int stageNo) =>
        mode == PuzzlePlayMode.Mode.NormalPuzzle
        && MasterDataAccessor.StoryConditionMaster.FindRoomOfStar(stageNo) is { } room
        && PicturesOf(room).All(Pictures.Has)
            ? room
            : PlaceOfEvents;

    /// <summary>From back to front.</summary>
    public static string[] PicturesOf(string place) => [$"place/{place}_far", $"place/{place}_middle", $"place/{place}_near"];

    public void Show(string place, PuzzleDifficultyType difficulty)
    {
        foreach (var (image, picture) in _layers.Zip(PicturesOf(place)))
        {
            image.Sprite = Pictures.Get(picture);
            image.Color = difficulty switch
            {
                PuzzleDifficultyType.Ultimate => _ultimateLight,
                PuzzleDifficultyType.Hard => _hardLight,
                _ => _normalLight,
            };
        }
    }
}
