/*
 * Builds a fixed scene straight from engine objects, without any stage or game rules. Make creates
 * the world first, then the grid of pieces, one particle system and a canvas with the labels. The
 * sorting orders 1 and 2 set the sparks and the labels apart from the pieces. The caller owns the
 * returned world.
 */
using System.Numerics;
using Brindlecourt.Engine;

namespace Brindlecourt.Bench;

/// <summary>As much as a busy board shows: a piece in each cell, a hundred sparks and forty numbers.</summary>
internal static class FullBoard
{
    private const int Columns = 9;
    private const int Rows = 12;
    private const int Labels = 40;
    private const int Sparks = 100;
    private const float Cell = 0.8f;

    public static IDisposable Make()
    {
        var world = new World();
        string[] pieces = ["piece/red", "piece/yellow", "piece/green", "piece/blue", "piece/purple", "piece/pink"];
        for (var i = 0; i < Columns * Rows; i++)
        {
            var piece = new SceneObject("Piece").AddComponent<SpriteRenderer>();
            piece.Sprite = Pictures.Get(pieces[i % pieces.Length]);
            // Centres the grid on the origin: columns 0 to 8 lie at -3.2 to 3.2, and rows 0 to 11
            // at -4.4 to 4.4.
            piece.Object.Position = new Vector2((i % Columns) - ((Columns - 1) / 2f), (i / Columns) - ((Rows - 1) / 2f)) * Cell;
        }

        var sparks = new SceneObject("Sparks").AddComponent<ParticleSystem>();
        sparks.SortingOrder = 1;
        sparks.Settings = new ParticleSettings
        {
            Sprites = [Pictures.Get("fx/spark")],
            Burst = Sparks,
            Area = new Vector2(700f, 1000f),
            Life = new Vector2(60f),
            Speed = new Vector2(20f, 60f),
            Spin = new Vector2(-90f, 90f),
            IsAdditive = true,
        };
        sparks.Play();

        var canvas = new SceneObject("Canvas").AddComponent<Canvas>();
        canvas.SortingOrder = 2;
        for (var i = 0; i < Labels; i++)
        {
            var label = new SceneObject("Label", canvas.Object).AddComponent<Label>();
            label.Style = LabelStyle.Count;
            label.Text = $"{i * 25}";
            // Eight labels to a row, by integer division: label 0 lies at (-315, 560), and label
            // 39, the last of the fifth row, at (315, 400).
            label.Object.LocalPosition = new Vector2(((i % 8) - 3.5f) * 90f, 560f - (i / 8 * 40f));
        }

        return world;
    }
}
