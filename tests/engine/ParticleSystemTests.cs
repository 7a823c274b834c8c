using System.Numerics;

namespace Brindlecourt.Tests;

public sealed class ParticleSystemTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly TemplateFolder _templates = new();

    public void Dispose()
    {
        _world.Dispose();
        _templates.Dispose();
    }

    [Fact]
    public void It_has_stopped_when_the_last_particle_below_it_has_gone()
    {
        var sparks = Make("""burst="5" seconds="0" life="0.2" """, """burst="1" seconds="0" life="0.5" """);
        var stops = 0;
        sparks.Stopped += () => stops++;
        sparks.Play();
        _world.Run(0.1);
        Assert.Equal(5, sparks.ParticleCount);
        _world.Run(0.3);
        Assert.Equal((0, true, 0), (sparks.ParticleCount, sparks.IsPlaying, stops));
        _world.Run(0.5);
        Assert.Equal((false, 1), (sparks.IsPlaying, stops));
    }

    [Fact]
    public void A_loop_emits_until_it_is_told_to_stop()
    {
        var steam = Make("""rate="60" seconds="0.5" life="0.5" loops="true" """, """rate="60" life="0.5" loops="true" """);
        steam.Play();
        _world.Run(2);
        Assert.InRange(steam.ParticleCount, 25, 35);
        steam.StopEmitting();
        _world.Run(0.6);
        Assert.False(steam.IsPlaying);
    }

    // The object moves 1 unit to the right and is turned by a quarter, while the particle flies 100 design pixels.
    [Theory]
    [InlineData(false, false, 1f, 1f)]
    [InlineData(false, true, 0f, 1f)]
    [InlineData(true, false, 1f, 1f)]
    [InlineData(true, true, 0f, 1f)]
    public void Particles_fly_with_their_object_or_stay_behind(bool isOnCanvas, bool staysBehind, float x, float y)
    {
        var parent = isOnCanvas ? new SceneObject("canvas").AddComponent<Canvas>().Object : null;
        var spark = new SceneObject("spark", parent).AddComponent<ParticleSystem>();
        spark.Settings = new ParticleSettings
        {
            Sprites = [Sprite.FromPixels("spark", 10, 10, new uint[100])],
            Burst = 1,
            Life = new(10f),
            Direction = new(0f),
            Speed = new(100f),
            StaysBehind = staysBehind,
        };
        spark.Object.LocalAngle = 90f;
        spark.Play();
        _world.Step();
        spark.Object.Position += new Vector2(1f, 0f);
        for (var i = 0; i < 10; i++)
        {
            _world.Step(0.1f);
        }

        var quad = Assert.Single(World.Current.Draw().Quads);
        var middle = (quad.A + quad.C) / 2f;
        Assert.Equal((375f + (100f * x), 667f - (100f * y)), (MathF.Round(middle.X, 2), MathF.Round(middle.Y, 2)));
        Assert.Equal(10f, (quad.A - quad.B).Length(), 3);
    }

    private ParticleSystem Make(string attributes, string below) => Templates.Make<ParticleSystem>(_templates.Write(
        $"<Object name=\"Top\">{System(attributes)}<Object name=\"Below\">{System(below)}</Object></Object>"));

    private static string System(string settings) => $"<ParticleSystem playsAtOnce=\"false\"><settings {settings}/></ParticleSystem>";
}
