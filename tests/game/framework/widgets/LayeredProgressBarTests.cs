namespace Brindlecourt.Tests;

public sealed class LayeredProgressBarTests : IDisposable
{
    private const string Bar = """
        <Object name="Bar" size="100 20">
          <LayeredProgressBar progressBar="Front" hiddenProgressBar="Gain">
            <setting progressBarAnimationGradient="0 #FFFFFF, 1 #FF0000"/>
          </LayeredProgressBar>
          <Object name="Gain" anchor="full"><Image gauge="ToRight"/></Object>
          <Object name="Front" anchor="full"><Image gauge="ToRight"/></Object>
        </Object>
        """;

    private readonly TestGame _game = new();
    private readonly TemplateFolder _folder = new();

    public void Dispose()
    {
        _folder.Dispose();
        _game.Dispose();
    }

    [Fact]
    public void A_gain_grows_beyond_the_bar_before_the_bar_takes_it()
    {
        var bar = Templates.Make<LayeredProgressBar>(_folder.Write(Bar));
        var front = bar.Object.Find("Front")!.Get<Image>()!;
        var gain = bar.Object.Find("Gain")!.Get<Image>()!;
        var completed = 0;
        bar.PlayProgressAnimation(0.2f, 0.6f, () => completed++);
        _game.World.Run(0.75);
        Assert.Equal((0.2f, true), (front.Amount, gain.IsEnabled));
        Assert.Equal(0.4f, gain.Amount, 0.02f);
        Assert.Equal(0.5f, gain.Color.G, 0.05f);

        _game.World.Run(1);
        Assert.Equal((0.6f, false, 1), (front.Amount, gain.IsEnabled, completed));

        bar.PlayProgressAnimation(0.6f, 1f, () => completed++);
        bar.Object.SetActive(false);
        _game.World.Run(2);
        Assert.Equal(1, completed);
    }
}
