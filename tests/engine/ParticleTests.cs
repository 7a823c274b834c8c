/*
 * Plays particle systems built in code and judges them by the quads that World.Current.Draw
 * returns and by their reports. Add puts a system with its settings on a new object, below a
 * parent if one is given; Play starts it, and particles appear with the steps that follow. Quads
 * are compared in design pixels, with 100 to a unit, the middle at (375, 667) and y pointing down.
 */
using System.Numerics;

namespace Brindlecourt.Tests;

public sealed class ParticleTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly Sprite[] _sprites = [Sprite.FromPixels("spark", 10, 10, new uint[100])];

    public void Dispose() => _world.Dispose();

    [Fact]
    public void An_effect_reports_its_end_once_with_all_that_was_played_together()
    {
        var ring = Add("ring", new ParticleSettings { Sprites = _sprites, Burst = 3, Seconds = 0.1f, Life = new(0.2f) });
        // The dust emits from 0.2 s to 0.7 s and its last particle is gone by 1.0 s, well after
        // the ring, whose particles end at 0.2 s.
        var dust = Add("dust", new ParticleSettings { Sprites = _sprites, Rate = 20f, Seconds = 0.5f, Delay = 0.2f, Life = new(0.3f) }, ring.Object);
        var reports = 0;
        ring.Stopped += _ => reports++;
        ring.Play();
        Assert.Equal(0, DrawnQuads());

        _world.Run(0.1);
        Assert.Equal(3, DrawnQuads());
        _world.Run(0.35);
        // At 0.45 s the ring's particles are gone and the dust has emitted for 0.25 s, which at 20
        // a second makes about 5.
        Assert.InRange(DrawnQuads(), 4, 5);
        Assert.False(ring.IsPlaying);
        Assert.Equal(0, reports);

        _world.Run(0.7);
        Assert.Equal((false, 1), (dust.IsPlaying, reports));
    }

    [Fact]
    public void A_loop_goes_on_until_it_is_stopped()
    {
        var glow = Add("glow", new ParticleSettings { Sprites = _sprites, Burst = 1, Seconds = 0.2f, Life = new(0.1f), Loops = true });
        glow.Play();
        _world.Run(3);
        Assert.True(glow.IsPlaying);

        glow.Loops = false;
        // The round under way takes at most 0.2 s and its particle 0.1 s more, so 0.5 s is enough.
        _world.Run(0.5);
        Assert.False(glow.IsPlaying);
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
        var spark = Add("spark", new ParticleSettings
        {
            Sprites = _sprites, Burst = 1, Life = new(10f), Direction = new(0f), Speed = new(100f), StaysBehind = staysBehind,
        }, parent);
        spark.Object.LocalAngle = 90f;
        spark.Play();
        // The spark has to be born before the object moves, or it would start from the new place
        // and both settings would look alike.
        _world.Step();
        spark.Object.Position += new Vector2(1f, 0f);
        // One frame counts for 0.1 s at most, so a second of flight takes ten steps.
        for (var i = 0; i < 10; i++)
        {
            _world.Step(0.1f);
        }

        var quad = Assert.Single(World.Current.Draw().Quads);
        var middle = (quad.A + quad.C) / 2f;
        Assert.Equal((375f + (100f * x), 667f - (100f * y)), (MathF.Round(middle.X, 2), MathF.Round(middle.Y, 2)));
        Assert.Equal(10f, (quad.A - quad.B).Length(), 3);
    }

    [Fact]
    public void A_burst_flies_apart_to_all_sides_and_streaks_point_where_they_fly()
    {
        var burst = Add("burst", new ParticleSettings
        {
            Sprites = _sprites, Burst = 4, Life = new(10f), Speed = new(600f), FacesFlight = true,
        });
        burst.Play();
        _world.Step();
        // The first step emits and the second moves the particles off the middle; a way of zero
        // length has no direction to normalize.
        _world.Step();
        var quads = World.Current.Draw().Quads;
        var ways = quads.Select(quad => ((quad.A + quad.C) / 2f) - new Vector2(375f, 667f)).ToList();
        // The angle is brought from -pi..pi to 0..tau and cut into quarters: a way of (-5, 3),
        // left and down, gives -2.60, then 3.68, then 2.34 quarters, so it counts as quarter 3.
        // Negating Y undoes the downward axis.
        Assert.Equal([1, 2, 3, 4], ways.Select(way => 1 + (int)((Math.Atan2(-way.Y, way.X) + Math.Tau) % Math.Tau / (Math.Tau / 4))));
        Assert.All(quads.Zip(ways), pair => Assert.Equal(1f, Vector2.Dot(
            Vector2.Normalize(pair.First.B - pair.First.A), Vector2.Normalize(pair.Second)), 0.001f));
    }

    private static ParticleSystem Add(string name, ParticleSettings settings, SceneObject? parent = null)
    {
        var system = new SceneObject(name, parent).AddComponent<ParticleSystem>();
        system.Settings = settings;
        return system;
    }

    private static int DrawnQuads() => World.Current.Draw().Quads.Count;
}
