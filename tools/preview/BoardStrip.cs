/*
 * Runs one stage file's board in a world of its own while a routine carries out the deeds of the
 * request, and draws it ten times in two rows of five. Save starts the routine, steps the world
 * frame by frame up to each moment and paints it there. Deeds reach the board through OnTouch of
 * its slots, and only a wait lets time pass between them.
 */
using System.Collections;
using System.Globalization;
using Brindlecourt.Content;
using Brindlecourt.Engine;
using Brindlecourt.Pictures;

namespace Brindlecourt.Preview;

/// <summary>Plays on the board of a stage file and shows how it goes as a film strip, to be read like a page.</summary>
internal sealed class BoardStrip(Request request)
{
    private const float FrameSeconds = 1f / 60f;
    private const float Scale = 0.5f;
    private const int NearSize = 400;
    private const int NearCells = 7;
    private const int Columns = 5;
    private const int Pictures = 10;

    private static readonly Color Ground = Color.Parse("#7E5C98");

    public static bool IsStage(string name) => name.EndsWith(".stage", StringComparison.Ordinal);

    public void Save()
    {
        Log.Written += static (level, text, exception) => Console.Error.WriteLine($"{level}: {text} {exception}");
        // The near view is square; without a cell, the whole screen is shown at half its design
        // size.
        var (width, height) = request.Cell == null
            ? ((int)(Screen.DesignWidth * Scale), (int)(Screen.DesignHeight * Scale))
            : (NearSize, NearSize);
        Screen.Resize(width, height);
        GameContent.Open();
        // A fixed seed gives Chance the same start on each run, so that strips of two runs can be
        // compared.
        Chance.Seed(1);
        using var painter = new SkiaPainter(width * Columns, height * (Pictures / Columns));
        using var world = new World();
        var stage = MakeStage();
        stage.StartRoutine(Play(stage));
        if (request.Cell != null)
        {
            GoNear(stage.SlotSet.SlotPositionToWorldPosition(Cell(request.Cell)));
        }

        for (var i = 0; i < Pictures; i++)
        {
            // With one second and an interval of 0.1, the pictures fall at 1.0, 1.1 and so on to
            // 1.9 seconds, each at the first frame that is not before its moment. An interval
            // shorter than a frame can show the same frame twice.
            while (Time.Now < request.Seconds + (i * request.Interval))
            {
                world.Step(FrameSeconds);
            }

            painter.SetPart(i % Columns * width, i / Columns * height, width - 2f, height - 2f);
            painter.Clear(Ground);
            painter.Draw(world.Draw());
        }

        painter.Save(request.File);
    }

    private PuzzleStage MakeStage()
    {
        var setting = StageFile.Load(request.Names[0]);
        Templates.Make("Prefab/Common/CommonSpriteProvider");
        Templates.Make("Prefab/Puzzle/PuzzleBoardServices");
        var stage = PuzzleStageCreator.Create(new SceneObject("StageParent"), setting);
        PuzzleStageWiring.Connect(stage, new SceneObject("Goals").AddComponent<PuzzleGoalPresenter>());
        MakeGauge(stage);
        return stage;
    }

    private static void MakeGauge(PuzzleStage stage)
    {
        var canvas = new SceneObject("Footer").AddComponent<Canvas>();
        canvas.SortingLayer = SortingLayer.UI;
        var gauge = Templates.Make<PuzzleOneColorEraserGaugePresenter>("Prefab/Puzzle/UI/PuzzleOneColorEraserGauge", canvas.Object);
        gauge.Init(stage, []);
        // Init comes before this subscription, so no combo reaches a gauge that has not been set
        // up.
        stage.OccurredCombo += gauge.OnOccurCombo;
    }

    /// <summary>
    /// Only wait yields, so deeds between two waits happen in the same step: "swap c4 c5, wait 1,
    /// tap c4" swaps first and taps a second later. Empty deeds are dropped, and an unknown one
    /// throws only when its turn comes.
    /// </summary>
    private IEnumerator Play(PuzzleStage stage)
    {
        foreach (var deed in request.Deeds.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            // Words are parted by exactly one space. A doubled space yields an empty word, so
            // "tap" with two spaces before its cell fits no case and throws.
            switch (deed.Split(' '))
            {
                case ["wait", var seconds]:
                    yield return Wait.Seconds(float.Parse(seconds, CultureInfo.InvariantCulture));
                    break;
                case ["tap", var cell]:
                    Touch(Cell(cell), Cell(cell));
                    break;
                case ["swap", var from, var to]:
                    Touch(Cell(from), Cell(to));
                    break;
                case ["use", var subItem, var cell]:
                    Use(Enum.Parse<PuzzleSubItemType>(subItem), Cell(cell));
                    break;
                default:
                    throw new FormatException($"Nobody can do '{deed}'.");
            }
        }

        // A tap touches one slot twice, a swap touches two slots in turn. Both cells must have a
        // slot.
        void Touch(Vector2Int first, Vector2Int second)
        {
            stage.SlotSet.GetSlot(first)!.OnTouch();
            stage.SlotSet.GetSlot(second)!.OnTouch();
        }

        void Use(PuzzleSubItemType subItem, Vector2Int cell)
        {
            // The selection processor gets the presenter before an item is chosen, and the touch
            // comes last, since it names the cell on which the item is used.
            var presenter = stage.Object.AddComponent<PuzzleSubItemPresenter>();
            stage.SlotSelectionProcessor.SetSubItemPresenter(presenter);
            presenter.SelectSubItem(subItem);
            stage.SlotSet.GetSlot(cell)!.OnTouch();
        }
    }

    private static Vector2Int Cell(string name) => StageItem.Read(name, static item => item.Cell());

    /// <summary>Looks through a second camera, which shakes with the board's own.</summary>
    private static void GoNear(System.Numerics.Vector2 place)
    {
        // As a child of the main camera it moves along with it. Half of seven slots as half height
        // makes seven cells fill the picture from top to bottom, about 57 pixels each.
        var camera = new SceneObject("Near", Camera.Main!.Object).AddComponent<Camera>();
        camera.HalfHeight = NearCells * PuzzleSizeConfig.SLOT / 2f;
        camera.Object.LocalPosition = place;
    }
}
