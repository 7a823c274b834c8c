using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>One picture of the screen as textured quads from back to front.</summary>
public sealed class DrawList
{
    private readonly Painter _painter;

    public DrawList() => _painter = new Painter(this);

    public DrawOrder Order { get; } = new();

    public List<Quad> Quads { get; } = [];

    /// <summary>The quads in pieces that share their clip and masks.</summary>
    public List<DrawRun> Runs { get; } = [];

    /// <summary>The masks that the runs refer to.</summary>
    public List<DrawMask> Masks { get; } = [];

    /// <summary>Takes the picture of the world as it is now.</summary>
    public void Build()
    {
        Order.Build();
        DrawOrdered();
    }

    /// <summary>Takes what a camera sees of the world, or else one canvas alone, for a picture of this size in pixels.</summary>
    public void Build(Camera camera, int width, int height, Canvas? canvas = null)
    {
        Order.Build(camera, new Vector2(width, height), hasCanvases: canvas is not null, canvas?.Object);
        DrawOrdered();
    }

    private void DrawOrdered()
    {
        Quads.Clear();
        Runs.Clear();
        Masks.Clear();
        for (var i = 0; i < Order.Masks.Count; i++)
        {
            var mask = Order.Masks[i];
            Masks.Add(new DrawMask(_painter.QuadOf(mask.Sprite!, Order.MaskMatrices[i]), mask.AlphaCutoff));
        }

        for (var i = 0; i < Order.Items.Count; i++)
        {
            var item = Order.Items[i];
            if (item.Alpha * item.Visual.Color.A <= 0f || !IsSeen(item, out var masks))
            {
                continue;
            }

            StartRun(item.Clip, masks == 0 ? Masking.None : item.Visual.Masking, masks);
            _painter.Draw(item);
        }

        EndRun();
    }

    /// <summary>Whether masks leave anything to see, and a bit for each mask that counts.</summary>
    private bool IsSeen(in DrawItem item, out ulong masks)
    {
        masks = 0;
        if (item.Visual.Masking == Masking.None)
        {
            return true;
        }

        for (var i = 0; i < Order.Masks.Count && i < 64; i++)
        {
            if (Order.Masks[i].Covers(item.Place))
            {
                masks |= 1ul << i;
            }
        }

        return masks != 0 || item.Visual.Masking == Masking.VisibleOutside;
    }

    private void StartRun(Rect? clip, Masking masking, ulong masks)
    {
        if (Runs.Count > 0 && Runs[^1] is var last && last.Clip == clip && last.Masking == masking && last.Masks == masks)
        {
            return;
        }

        EndRun();
        Runs.Add(new DrawRun(Quads.Count, 0, clip, masking, masks));
    }

    private void EndRun()
    {
        if (Runs.Count > 0)
        {
            Runs[^1] = Runs[^1] with { Count = Quads.Count - Runs[^1].Start };
        }
    }
}

/// <summary>Quads that follow each other and share their clip and masks.</summary>
/// <param name="Clip">The part of the screen to draw in, in pixels from the upper left; null for all.</param>
/// <param name="Masks">One bit for each mask of the list that counts.</param>
public readonly record struct DrawRun(int Start, int Count, Rect? Clip, Masking Masking, ulong Masks);

/// <summary>A mask's picture; its pixels count from an alpha of <paramref name="Cutoff"/> on.</summary>
public readonly record struct DrawMask(Quad Quad, float Cutoff);
