/*
 * Lays the opening boards of the named stages out in a grid and saves it as one picture. Each
 * stage gets a world of its own, which is stepped once by zero seconds and drawn into its part
 * before the next begins. At least one name is needed, since the column count is a divisor.
 */
using Brindlecourt.Engine;
using Brindlecourt.Pictures;

namespace Brindlecourt.Preview;

/// <summary>Shows how stages begin, side by side.</summary>
internal sealed class BoardSheet(Request request)
{
    private const int MostColumns = 6;
    private const int CellPixels = 24;
    private const float MarginCells = 0.5f;

    private static readonly Color Ground = Color.Parse("#7E5C98");

    public void Save()
    {
        var columns = Math.Min(request.Names.Count, MostColumns);
        // Rounds up: eight names make six columns and (8 + 5) / 6 = 2 rows.
        var rows = (request.Names.Count + columns - 1) / columns;
        var (width, height) = (Pixels(PuzzleSizeConfig.STAGE_SIZE_X), Pixels(PuzzleSizeConfig.STAGE_SIZE_Y));
        Screen.Resize(width, height);
        GameContent.Open();
        using var painter = new SkiaPainter(width * columns, height * rows);
        for (var i = 0; i < request.Names.Count; i++)
        {
            using var world = new World();
            Templates.Make("Prefab/Common/CommonSpriteProvider");
            Templates.Make("Prefab/Puzzle/PuzzleBoardServices");
            PuzzleStageCreator.Create(new SceneObject("StageParent"), StageFile.Load(request.Names[i]));
            // The view takes the same margin as Pixels does, so a slot comes out about 24 pixels
            // high.
            Camera.Main!.HalfHeight = (PuzzleSizeConfig.STAGE_SIZE_Y + MarginCells) * PuzzleSizeConfig.SLOT / 2f;
            world.Step(0f);
            painter.SetPart(i % columns * width, i / columns * height, width - 2f, height - 2f);
            painter.Clear(Ground);
            painter.Draw(world.Draw());
        }

        painter.Save(request.File);
    }

    private static int Pixels(int cells) => (int)((cells + MarginCells) * CellPixels);
}
