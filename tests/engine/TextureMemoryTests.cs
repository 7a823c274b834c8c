namespace Brindlecourt.Tests;

public sealed class TextureMemoryTests : IDisposable
{
    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_texture_stays_while_an_object_or_a_holder_has_it_and_no_longer()
    {
        var (hidden, held, gone) = (Draw(), Draw(), Draw());
        hidden.Object.SetActive(false);
        var hold = TextureMemory.Hold([held.Sprite!.Texture]);
        held.Object.Destroy();
        gone.Object.Destroy();

        TextureMemory.FreeUnused();
        Assert.Equal([true, true, false], new[] { hidden, held, gone }.Select(each => TextureMemory.InUse.Contains(each.Sprite!.Texture)));

        hold.Dispose();
        TextureMemory.FreeUnused();
        Assert.Same(hidden.Sprite!.Texture, Assert.Single(TextureMemory.InUse));
    }

    private static SpriteRenderer Draw()
    {
        var renderer = new SceneObject("Picture").AddComponent<SpriteRenderer>();
        renderer.Sprite = Sprite.FromPixels("dot", 1, 1, [uint.MaxValue]);
        TextureMemory.Use(renderer.Sprite.Texture);
        return renderer;
    }
}
