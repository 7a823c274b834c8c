namespace Brindlecourt.Tests;

public sealed class SceneTransitionFaderTests : IDisposable
{
    private readonly TestScene _scene = new();
    private readonly TemplateFolder _folder = new();

    public void Dispose()
    {
        _folder.Dispose();
        _scene.Dispose();
    }

    [Fact]
    public void A_cover_takes_taps_only_while_it_covers()
    {
        var fader = Templates.Make<SceneTransitionFader>(_folder.Write("""
            <Object name="Fader">
              <SceneTransitionFader fadeOutTime="0.2"/>
              <Object name="FadeImage"><Image/></Object>
            </Object>
            """));
        var image = fader.Object.Find("FadeImage")!;
        var heard = new List<string>();
        Assert.False(image.IsActive);

        fader.FadeOut(() => heard.Add("covered"));
        _scene.World.Run(0.3);
        Assert.Equal((1f, true), (fader.Alpha, image.IsActive));

        fader.FadeIn(() => heard.Add("uncovered"));
        _scene.World.Run(0.6);
        Assert.Equal((0f, false), (fader.Alpha, image.IsActive));
        Assert.Equal(["covered", "uncovered"], heard);
    }
}
