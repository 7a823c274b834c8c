using System.Numerics;
using Brindlecourt.Engine;
using Brindlecourt.Pictures;

namespace Brindlecourt.Preview;

/// <summary>Shows effects of the board as film strips: a row for each effect, a picture for each moment.</summary>
internal sealed class EffectStrip(Request request)
{
    private const float FrameSeconds = 1f / 60f;
    private const int Cells = 5;
    private const int Width = (int)(Cells * PuzzleSizeConfig.SLOT * 100f);

    private static readonly float[] Moments = [0.03f, 0.08f, 0.15f, 0.25f, 0.4f, 0.6f];
    private static readonly Color Ground = Color.Parse("#201B4C");

    /// <summary>An effect, with the colour of the piece that vanishes if need be: "VanishPieceParticle:Red".</summary>
    public static bool IsEffect(string name) => Enum.TryParse<PuzzleParticleType>(name.Split(':')[0], out _);

    public void Save()
    {
        GameContent.Open();
        Screen.Resize(Width, Width);
        using var painter = new SkiaPainter(Width * Moments.Length, Width * request.Names.Count);
        for (var row = 0; row < request.Names.Count; row++)
        {
            using var world = new World();
            new SceneObject("Camera").AddComponent<Camera>().HalfHeight = Cells * PuzzleSizeConfig.SLOT / 2f;
            FillBoard();
            Play(request.Names[row].Split(':'));
            for (var i = 0; i < Moments.Length; i++)
            {
                while (Time.Now < Moments[i])
                {
                    world.Step(FrameSeconds);
                }

                painter.SetPart(i * Width, row * Width, Width - 2f, Width - 2f);
                painter.Clear(Ground);
                painter.Draw(world.Draw());
            }
        }

        painter.Save(request.File);
    }

    private static void FillBoard()
    {
        var colors = Enum.GetNames<MatchingPuzzlePieceType>();
        for (var i = 0; i < Cells * Cells; i++)
        {
            var (x, y) = (i % Cells, i / Cells);
            var place = new Vector2(x - (Cells / 2), y - (Cells / 2)) * PuzzleSizeConfig.SLOT;
            Put((x + y) % 2 == 0 ? "board/cell_dark" : "board/cell_light", PuzzleSortingLayerType.Background, place);
            if (place != Vector2.Zero)
            {
                Put($"piece/{colors[((x * 2) + (y * 3)) % colors.Length].ToLowerInvariant()}", PuzzleSortingLayerType.Piece1, place);
            }
        }
    }

    private static void Put(string picture, PuzzleSortingLayerType band, Vector2 place)
    {
        var renderer = new SceneObject(picture).AddComponent<SpriteRenderer>();
        renderer.Sprite = Engine.Pictures.Get(picture);
        renderer.Object.Position = place;
        OrderInLayerUpdater.Update(renderer, (int)band);
    }

    private static void Play(string[] effect)
    {
        Templates.Make("Prefab/Puzzle/PuzzleAdjustValue");
        var productions = Templates.Make<PuzzleProductionGenerator>("Prefab/Puzzle/PuzzleProductionGenerator");
        var player = productions.PlayParticle(Enum.Parse<PuzzleParticleType>(effect[0]), Vector2.Zero);
        if (effect.Length > 1 && player is MatchingPieceParticlePlayer colored)
        {
            colored.SetMatchingPieceType(Enum.Parse<MatchingPuzzlePieceType>(effect[1]));
        }

        if (player is ToGoalParticlePlayer flying)
        {
            flying.Init(PuzzleAdjustValue.Instance.ToGaugePartilcleInfo, new Vector2(Cells / 2f, Cells / 2f), null, null);
        }
    }
}
