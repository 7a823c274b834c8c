using Brindlecourt.Engine;
using Brindlecourt.Engine.Desktop;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Color = Microsoft.Xna.Framework.Color;

namespace Brindlecourt.Bench;

/// <summary>The sprites of a picture, ready to be drawn with the library's own sprite batch.</summary>
internal sealed class BareSprites(GraphicsDevice device, Renderer renderer) : IDisposable
{
    private readonly SpriteBatch _batch = new(device);
    private readonly List<BareSprite> _sprites = [];

    private readonly record struct BareSprite(
        Texture2D Texture, Vector2 Place, Rectangle Source, Color Color, float Angle, Vector2 Scale);

    public void Take(DrawList list)
    {
        _sprites.Clear();
        foreach (var quad in list.Quads)
        {
            var texture = renderer.TextureOf(quad.Texture);
            var size = new System.Numerics.Vector2(texture.Width, texture.Height);
            var (min, max) = (quad.UvMin * size, quad.UvMax * size);
            var source = new Rectangle((int)min.X, (int)min.Y, Math.Max(1, (int)(max.X - min.X)), Math.Max(1, (int)(max.Y - min.Y)));
            var (across, down) = (quad.B - quad.A, quad.D - quad.A);
            var alpha = quad.Color.A;
            _sprites.Add(new BareSprite(
                texture,
                quad.A,
                source,
                new Color(quad.Color.R * alpha, quad.Color.G * alpha, quad.Color.B * alpha, quad.IsAdditive ? 0f : alpha),
                MathF.Atan2(across.Y, across.X),
                new Vector2(across.Length() / source.Width, down.Length() / source.Height)));
        }
    }

    public void Draw()
    {
        device.Clear(Color.Black);
        _batch.Begin();
        foreach (var sprite in _sprites)
        {
            _batch.Draw(sprite.Texture, sprite.Place, sprite.Source, sprite.Color, sprite.Angle, Vector2.Zero, sprite.Scale, SpriteEffects.None, 0f);
        }

        _batch.End();
    }

    public void Dispose() => _batch.Dispose();
}
