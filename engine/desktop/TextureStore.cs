using System.Diagnostics;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using Vector2 = System.Numerics.Vector2;

namespace Brindlecourt.Engine.Desktop;

/// <summary>
/// The graphics device's copies of our textures. A copy lives until <see cref="TextureMemory"/> lets the original go. In a window
/// of the usual size most pictures are drawn from their second level, so the first, three quarters of the memory, is left out
/// until something is shown large enough to need it.
/// </summary>
internal sealed class TextureStore : IDisposable
{
    /// <summary>Halved twice at most: in a smaller copy the pictures of an atlas would run into each other.</summary>
    private const int SmallestLevel = 2;

    private const int Block = 1 << SmallestLevel;

    /// <summary>The larger of two levels that would do, for crisp edges.</summary>
    private const float LevelBias = -0.4f;

    /// <summary>A multiple of <see cref="Block"/>.</summary>
    private const int BandsAtOnce = 8;

    /// <summary>The library deletes a texture only when so many pictures have been shown.</summary>
    private const int FramesToDelete = 3;

    private const float UsualScale = 2f;

    /// <summary>With fewer of a texture's pixels to one of the screen, the device draws from the first level.</summary>
    private static readonly float FirstLevelDensity = MathF.Pow(2f, 0.5f - LevelBias);

    /// <summary>By the level with which a copy begins.</summary>
    private static readonly SamplerState[] Samplers = [MakeSampler(SmallestLevel), MakeSampler(SmallestLevel - 1)];

    private readonly GraphicsDevice _device;
    private readonly Dictionary<Texture, Copy> _copies = [];
    private readonly byte[] _rows = GC.AllocateUninitializedArray<byte>(BandsAtOnce * TextureFile.BandBytes);
    private long _frameToTrim;

    public TextureStore(GraphicsDevice device)
    {
        _device = device;
        TextureMemory.Freed += LetGo;
    }

    /// <summary>With the smaller levels, which add a third.</summary>
    public long Bytes => _copies.Values.Sum(copy => copy.Texture.Width * copy.Texture.Height * 4L) * 4 / 3;

    /// <summary>After this timestamp no first level is read from a file.</summary>
    public long Deadline { get; set; }

    /// <summary>The first picture is still to come.</summary>
    public bool IsEmpty => _copies.Count == 0;

    public bool HasTime => Stopwatch.GetTimestamp() < Deadline;

    /// <summary>Brings all that the picture shows up to date.</summary>
    public void Load(DrawList list)
    {
        Copy? copy = null;
        foreach (var quad in list.Quads)
        {
            if (copy?.Original != quad.Texture || (copy.FirstLevel > 0 && NeedsFirstLevel(quad)))
            {
                copy = Load(quad.Texture, quad, list);
            }
        }

        foreach (var mask in list.Masks)
        {
            Load(mask.Quad.Texture, mask.Quad, list);
        }
    }

    public void LoadAhead(Texture texture)
    {
        if (!_copies.ContainsKey(texture))
        {
            Add(texture, needsFirstLevel: UsualScale / Screen.PixelsPerDesignPixel < FirstLevelDensity);
        }
    }

    /// <summary>Once a frame.</summary>
    public void TrimIfDue()
    {
        if (Time.Frame == _frameToTrim)
        {
            NativeHeap.Trim();
        }
    }

    /// <summary>What is drawn next comes from this texture, which has been loaded.</summary>
    public Texture2D Bind(Texture texture)
    {
        var copy = _copies[texture];
        (_device.Textures[0], _device.SamplerStates[0]) = (copy.Texture, Samplers[copy.FirstLevel]);
        return copy.Texture;
    }

    public void Dispose()
    {
        TextureMemory.Freed -= LetGo;
        _copies.Keys.ToList().ForEach(Free);
    }

    private static SamplerState MakeSampler(int lastLevel) => new()
    {
        Filter = TextureFilter.LinearMipPoint,
        AddressU = TextureAddressMode.Clamp,
        AddressV = TextureAddressMode.Clamp,
        MaxMipLevel = lastLevel,
        MipMapLevelOfDetailBias = LevelBias,
    };

    /// <summary>Like the device, this goes by the direction in which the picture is squeezed most.</summary>
    private static bool NeedsFirstLevel(in Quad quad)
    {
        var shown = Vector2.Abs(quad.UvMax - quad.UvMin) * new Vector2(quad.Texture.Width, quad.Texture.Height) / FirstLevelDensity;
        return shown.X * shown.X < (quad.B - quad.A).LengthSquared() && shown.Y * shown.Y < (quad.D - quad.A).LengthSquared();
    }

    private static bool NeedsFirstLevel(Texture texture, DrawList list)
    {
        foreach (var quad in list.Quads)
        {
            if (quad.Texture == texture && NeedsFirstLevel(quad))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Letters must never be blurred, and they lie in memory.</summary>
    private bool CanReadWhole(Texture texture) => texture.File is null || HasTime;

    private Copy Load(Texture texture, in Quad quad, DrawList list)
    {
        if (!_copies.TryGetValue(texture, out var copy) || (copy.FirstLevel > 0 && NeedsFirstLevel(quad) && CanReadWhole(texture)))
        {
            // A later quad may be the larger one, and the file is to be read only once.
            return Add(texture, CanReadWhole(texture) && (NeedsFirstLevel(quad) || NeedsFirstLevel(texture, list)));
        }

        if (copy.Version != texture.Version)
        {
            copy.Version = texture.Version;
            var changed = texture.TakeChangedRegion();
            Upload(copy, changed.Top / Block * Block, Math.Min((changed.Bottom + Block - 1) / Block * Block, texture.Height));
        }

        return copy;
    }

    private Copy Add(Texture texture, bool needsFirstLevel)
    {
        Free(texture);
        var level = needsFirstLevel || texture.Width % Block != 0 || texture.Height % Block != 0 ? 0 : 1;
        var copy = _copies[texture] = new Copy(
            texture, new Texture2D(_device, texture.Width >> level, texture.Height >> level, mipmap: true, SurfaceFormat.Color), level);
        TextureMemory.Use(texture);
        texture.TakeChangedRegion();
        Upload(copy, 0, texture.Height);
        return copy;
    }

    private void LetGo(Texture texture)
    {
        Free(texture);
        _frameToTrim = Time.Frame + FramesToDelete;
    }

    private void Free(Texture texture)
    {
        if (_copies.Remove(texture, out var copy))
        {
            copy.Texture.Dispose();
        }
    }

    /// <summary>Whole blocks of rows, so that each pixel of a smaller level finds all that it consists of.</summary>
    private void Upload(Copy copy, int top, int bottom)
    {
        var texture = copy.Original;
        var rowsAtOnce = BandsAtOnce * TextureFile.RowsPerBand(texture.Width);
        for (; top < bottom; top += rowsAtOnce)
        {
            var (width, height) = (texture.Width, Math.Min(rowsAtOnce, bottom - top));
            var rows = _rows.AsMemory(0, width * height * 4);
            if (texture.File is { } file)
            {
                TextureFile.ReadRows(file, width, texture.Height, top, rows);
            }
            else
            {
                texture.Pixels.AsMemory(top * width * 4, rows.Length).CopyTo(rows);
            }

            var pixels = MemoryMarshal.Cast<byte, uint>(rows.Span);
            for (var level = 0; level <= SmallestLevel && level - copy.FirstLevel < copy.Texture.LevelCount; level++)
            {
                if (level > 0)
                {
                    TextureLevels.Halve(pixels, width, height, pixels);
                    (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
                }

                var area = new Microsoft.Xna.Framework.Rectangle(0, top >> level, width, height);
                if (level >= copy.FirstLevel && area.Bottom <= Math.Max(1, texture.Height >> level))
                {
                    copy.Texture.SetData(level - copy.FirstLevel, area, _rows, 0, width * height * 4);
                }
            }
        }
    }

    private sealed class Copy(Texture original, Texture2D texture, int firstLevel)
    {
        public Texture Original => original;

        public Texture2D Texture => texture;

        public int FirstLevel => firstLevel;

        public int Version { get; set; } = original.Version;
    }
}
