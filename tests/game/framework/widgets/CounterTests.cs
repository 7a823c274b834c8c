namespace Brindlecourt.Tests;

public sealed class CounterTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly SceneObject _number = new("number");
    private readonly Label _label;
    private readonly CountUpText _count;

    public CounterTests()
    {
        _label = _number.AddComponent<Label>();
        _count = _number.AddComponent<CountUpText>();
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_number_counts_up_step_by_step_and_ends_exactly()
    {
        var shown = new List<string>();
        _count.UpdateValue(100, animate: true);
        for (var frame = 0; frame < 120; frame++)
        {
            if (shown.LastOrDefault() != _label.Text)
            {
                shown.Add(_label.Text);
            }

            _game.World.Step(0.035f);
        }

        Assert.Equal(["0", "4", "9", "14"], shown[..4]);
        Assert.Equal((23, "100"), (shown.Count, shown[^1]));
    }

    [Fact]
    public void A_count_that_is_hidden_half_way_shows_its_end()
    {
        _count.UpdateValue(100, animate: true);
        _game.World.Run(0.2);
        _number.SetActive(false);
        Assert.Equal("100", _label.Text);

        _count.UpdateValue(999_999_999, animate: true);
        Assert.Equal("999999999", _label.Text);
    }

    [Theory]
    [InlineData("", "1234", "1234.5")]
    [InlineData("{0:#,0}", "1,234", "1,235")]
    [InlineData("x{0:0.00}", "x1234.00", "x1234.50")]
    public void Numbers_are_written_in_their_format(string format, string whole, string broken)
    {
        _count.Format = format;
        _count.UpdateValue(1234, animate: false);
        Assert.Equal(whole, _label.Text);
        _count.UpdateValue(1234.5f, animate: true, countDuration: 0f);
        Assert.Equal(broken, _label.Text);
    }

    [Fact]
    public void An_offer_counts_down_and_goes_when_its_time_is_up()
    {
        _game.GoTo(SceneName.MyRoom);
        var button = MakeTimerButton();
        var hidden = 0;
        button.OnAutoHidden = () => hidden++;
        button.Show(ServerTime.UnixTimeNow + 3);
        Assert.Equal("", TextOf(button));

        _game.World.Run(1.4);
        Assert.Equal("00:02", TextOf(button));

        _game.World.Run(3);
        Assert.Equal((false, 1), (button.IsActive, hidden));

        button.AutoHideAtFinished = false;
        button.FinishedText = "Over";
        button.Show(ServerTime.UnixTimeNow);
        _game.World.Run(1);
        Assert.Equal((true, 1, "Over"), (button.IsActive, hidden, TextOf(button)));
    }

    [Theory]
    [InlineData(0, "いっぱい")]
    [InlineData(59, "00:59")]
    [InlineData(3725, "62:05")]
    public void The_header_tells_when_the_next_heart_comes(int seconds, string text)
    {
        var life = Templates.Make<ResourceHeader>("Prefab/Common/ResourceHeader").Life;
        life.UpdateLifeRemainRecoverSec(seconds);
        Assert.Equal(text, life.Object.Find("Text")!.Get<Label>()!.Text);

        life.UpdateLife(seconds, animate: false);
        Assert.Equal(seconds == 0, life.Object.Find("Plus")!.IsActive);
    }

    private static string TextOf(TimerButtonBase button) => button.Get<Label>()!.Text;

    private static TimerButtonBase MakeTimerButton()
    {
        using var folder = new TemplateFolder();
        return Templates.Make<TimerButtonBase>(folder.Write("""
            <Object name="Offer"><Label/><Button/><TimerButtonBase remainTime="."/></Object>
            """));
    }
}
