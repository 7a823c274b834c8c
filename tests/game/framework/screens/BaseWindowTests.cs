namespace Brindlecourt.Tests;

public sealed class BaseWindowTests : IDisposable
{
    private const string Window = """
        <Object name="Window" anchor="full">
          <Canvas/>
          <TestWindow enableBackByTouchOutside="true"/>
          <TestWindowPresenter/>
          <WindowView animator="Panel" blocker="Blocker"/>
          <Object name="Blocker" anchor="full"><Image/><TouchBlocker/></Object>
          <Object name="Panel" size="100 100">
            <Image/>
            <Animator><State name="Open" seconds="0.2"/><State name="Close" seconds="0.2"/></Animator>
          </Object>
          <Object name="Beside" place="0 200" size="1 1"/>
        </Object>
        """;

    private readonly TestScene _scene = new();
    private readonly TemplateFolder _folder = new();

    public void Dispose()
    {
        _folder.Dispose();
        _scene.Dispose();
    }

    [Fact]
    public void A_window_opens_closes_and_goes_back_with_a_tap_beside_it()
    {
        var window = _scene.Presenter.PushCanvasTemplate<TestWindow>(_folder.Write(Window));
        Assert.Same(_scene.Stack, window.Presenter.CanvasStack);
        Assert.True(window.Presenter.IsTopCanvas());

        // The second half of the double tap that opened it.
        _scene.World.Step();
        _scene.Tap(window.Object.Find("Beside")!);
        _scene.World.Run(1);
        Assert.Equal(["opened"], window.Presenter.Heard);

        _scene.Tap(window.Object);
        _scene.Tap(window.Object.Find("Beside")!);
        Assert.Equal(["opened", "back", "before pop", "after pop"], window.Presenter.Heard);
        Assert.Null(window.Presenter.CanvasStack);

        window.Presenter.RemoveFromStack();
        _scene.World.Run(1);
        Assert.Equal(["opened", "back", "before pop", "after pop", "closed"], window.Presenter.Heard);
    }

    [Fact]
    public void A_window_can_keep_open_when_the_player_taps_beside_it()
    {
        var template = _folder.Write(Window.Replace("=\"true\"", "=\"false\"", StringComparison.Ordinal));
        var window = _scene.Presenter.PushCanvasTemplate<TestWindow>(template);
        _scene.World.Run(1);
        _scene.Tap(window.Object.Find("Beside")!);
        Assert.True(window.Presenter.IsTopCanvas());
    }
}

internal sealed class TestWindowPresenter : WindowPresenter
{
    public List<string> Heard { get; } = [];

    public override void OnBack()
    {
        Heard.Add("back");
        RemoveFromStack();
    }

    public override void OnWindowOpenAnimationFinished() => Heard.Add("opened");

    public override void OnBeforePoppedFromStack() => Heard.Add("before pop");

    public override void OnAfterPoppedFromStack() => Heard.Add("after pop");

    public override void OnWindowCloseAnimationFinished() => Heard.Add("closed");
}

internal sealed class TestWindow : BaseWindow<TestWindowPresenter, WindowView>;
