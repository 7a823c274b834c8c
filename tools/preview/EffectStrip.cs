/*
 * Plays one board effect in the middle of a still board. The base class calls Play once for each
 * name, in a fresh world, and then steps time and takes the pictures, so Play only lays the tiles
 * and starts the effect. Players that need a colour or a goal get it right after they have been
 * made.
 */
using System.Numerics;
using Brindlecourt.Engine;

namespace Brindlecourt.Preview;

/// <summary>Shows effects of the board over pieces that stand still.</summary>
internal sealed class EffectStrip(Request request) : FilmStrip(request)
{
    /// <summary>An effect, with the colour of the piece that vanishes if need be: "VanishPieceParticle:Red".</summary>
    public static bool IsEffect(string name) => Enum.TryParse<PuzzleParticleType>(name.Split(':')[0], out _);

    protected override void Play(string[] words)
    {
        FillBoard();
        Templates.Make("Prefab/Puzzle/PuzzleAdjustValue");
        var productions = Templates.Make<PuzzleProductionGenerator>("Prefab/Puzzle/PuzzleProductionGenerator");
        var player = productions.PlayParticle(Enum.Parse<PuzzleParticleType>(words[0]), Vector2.Zero);
        // A second word counts only for a player that takes a colour; with others it is ignored.
        if (words.Length > 1 && player is MatchingPieceParticlePlayer colored)
        {
            colored.SetMatchingPieceType(Enum.Parse<MatchingPuzzlePieceType>(words[1]));
        }

        if (player is ToGoalParticlePlayer flying)
        {
            flying.Init(PuzzleAdjustValue.Instance.ToGaugePartilcleInfo, new Vector2(Cells / 2f, Cells / 2f), null, null);
        }
    }

    private static void FillBoard()
    {
        var colors = Enum.GetNames<MatchingPuzzlePieceType>();
        for (var i = 0; i < Cells * Cells; i++)
        {
            var (x, y) = (i % Cells, i / Cells);
            // Halving in whole numbers centres the board: x runs from 0 to 4, its place from -2 to
            // 2 slots.
            var place = new Vector2(x - (Cells / 2), y - (Cells / 2)) * PuzzleSizeConfig.SLOT;
            Put((x + y) % 2 == 0 ? "board/cell_dark" : "board/cell_light", PuzzleSortingLayerType.Background, place);
            // The centre gets a tile but no piece, since the effect plays there.
            if (place != Vector2.Zero)
            {
                // A step sideways moves the colour by two and a step up by three, so with more
                // than three colours no two neighbours are alike.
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
}
