using System.Runtime.InteropServices;

namespace Brindlecourt;

/// <summary>Joins square tiles into one picture, one tile for each point of a grid. Single tiles would show hairlines.</summary>
/// <param name="additionalSize">How many tiles the picture has more than the grid, on each axis.</param>
public abstract class NineSliceSpriteSynthesizer(int additionalSize)
{
    /// <summary>The grid point whose tile is being chosen.</summary>
    protected Vector2Int _slotPosition;

    /// <param name="spriteSize">The edge of a tile in design pixels.</param>
    public Sprite Synthesis(int spriteSize, Vector2Int size)
    {
        var (columns, rows) = (size.X + additionalSize, size.Y + additionalSize);
        var tiles = new Sprite?[columns * rows];
        for (var i = 0; i < tiles.Length; i++)
        {
            _slotPosition = new Vector2Int(i % columns, i / columns);
            tiles[i] = GetSprite();
        }

        // The picture is as fine as the tiles it consists of.
        var scale = tiles.OfType<Sprite>().Select(static tile => tile.Scale).FirstOrDefault(1f);
        var edge = (int)MathF.Round(spriteSize * scale);
        var width = edge * columns;
        var texture = new Texture(width, edge * rows);
        var pixels = MemoryMarshal.Cast<byte, uint>(texture.Pixels.AsSpan());
        foreach (var places in tiles.Index().Where(static tile => tile.Item is not null).GroupBy(static tile => tile.Item!, static tile => tile.Index))
        {
            var tile = ReadPixels(places.Key, edge);
            foreach (var place in places)
            {
                // A texture's first row is the highest.
                var corner = ((texture.Height - 1 - (place / columns * edge)) * width) + (place % columns * edge);
                for (var row = 0; row < edge; row++)
                {
                    tile.AsSpan(row * edge, edge).CopyTo(pixels[(corner - (row * width))..]);
                }
            }
        }

        return Sprite.FromTexture(GetType().Name, texture, scale);
    }

    /// <summary>The tile for <see cref="_slotPosition"/>; none leaves the place clear.</summary>
    protected abstract Sprite? GetSprite();

    private static uint[] ReadPixels(Sprite tile, int edge)
    {
        var pixels = tile.GetPixels();
        return pixels.Length == edge * edge
            ? pixels
            : throw new InvalidDataException($"The tile '{tile}' is {tile.Size.X} x {tile.Size.Y}, not as large as the others.");
    }
}
