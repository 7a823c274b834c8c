namespace Brindlecourt;

/// <summary>
/// Something that can be under way on a board beyond its cells, such as its explosions. The board makes it when it is first asked for,
/// does not rest while it plays, and ends with it.
/// </summary>
public interface IPuzzleStageActivity
{
    bool IsPlaying { get; }
}
