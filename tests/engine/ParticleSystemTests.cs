/*
 * Builds a particle system with a second one below it from template markup, runs the world, and
 * checks the counts and the end of the whole effect.
 */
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
        var sparks = Make("""burst="5" seconds="0" lifetime="0.2" """, """burst="1" seconds="0" lifetime="0.5" """);
        var stops = 0;
        sparks.Stopped += () => stops++;
        sparks.Play();
        _world.Run(0.1);
        Assert.Equal(5, sparks.ParticleCount);
        // 0.4 s have passed: the five sparks ended at 0.2 s, but the one below lives to 0.5 s and
        // holds back the end.
        _world.Run(0.3);
        Assert.Equal((0, true, 0), (sparks.ParticleCount, sparks.IsPlaying, stops));
        _world.Run(0.5);
        Assert.Equal((false, 1), (sparks.IsPlaying, stops));
    }

    [Fact]
    public void A_loop_emits_until_it_is_told_to_stop()
    {
        var steam = Make("""rate="60" seconds="0.5" lifetime="0.5" loops="true" """, """rate="60" lifetime="0.5" loops="true" """);
        steam.Play();
        _world.Run(2);
        // 60 a second, living 0.5 s each, make about 30 at a time.
        Assert.InRange(steam.ParticleCount, 25, 35);
        // This must reach the loop below as well, or IsPlaying would stay true.
        steam.StopEmitting();
        _world.Run(0.6);
        Assert.False(steam.IsPlaying);
    }

    private ParticleSystem Make(string attributes, string below) => Templates.Make<ParticleSystem>(_templates.Write(
        $"<Object name=\"Top\"><ParticleSystem {attributes}/><Object name=\"Below\"><ParticleSystem {below}/></Object></Object>"));
}
