/*
 * Saves the chosen mode as an integer and casts it back on reading, with NormalPuzzle as the
 * default.
 */
namespace Brindlecourt;

/// <summary>What the puzzle is played for.</summary>
public sealed class PuzzlePlayMode() : UserDataObject<int>(UserDataKey.PUZZLE_PLAY_MODE, (int)Mode.NormalPuzzle)
{
    /// <summary>
    /// The numbers are saved, so reordering the members would change the meaning of existing data.
    /// </summary>
    public enum Mode
    {
        NormalPuzzle,
        BalloonEvent,
    }

    public Mode PlayMode => (Mode)Value;

    public void ChangePlayMode(Mode mode) => Update((int)mode);
}
