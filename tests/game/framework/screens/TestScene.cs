namespace Brindlecourt.Tests;

/// <summary>A scene made as the game makes them, whose presenter does nothing by itself.</summary>
internal sealed class TestScene : IDisposable
{
    public TestScene()
    {
        GameContent.Open();
        Templates.Make<SceneNavigator>("Prefab/Common/SceneNavigator").Object.Keep();
        Presenter = TestPresenter.Make();
        World.Run(0.5);
    }

    public TestWorld World { get; } = new();

    public TestPresenter Presenter { get; }

    public CanvasStack Stack => Presenter.CanvasStack;

    public void Dispose() => World.Dispose();

    public void Tap(SceneObject target) => World.Tap(target);

    public void PressBack()
    {
        Keys.Press(Key.Back);
        World.Step();
    }
}

internal sealed class TestPresenter : ScenePresenter
{
    public int BackCount { get; private set; }

    public Action? Start { get; set; }

    public static TestPresenter Make() => Templates.Make("Prefab/Common/SceneBase").AddComponent<TestPresenter>();

    public override void OnBackKeyPushed() => BackCount++;

    protected override System.Collections.IEnumerator StartScene()
    {
        Start?.Invoke();
        yield break;
    }
}

/// <summary>A window that writes down its life.</summary>
internal sealed class TestCanvas : StackableCanvas
{
    private Action? _onClosed;

    public List<string> Life { get; } = [];

    public bool ClosesLater { get; set; }

    public static TestCanvas Make(int offset = 0)
    {
        var made = new SceneObject("window");
        made.AddComponent<Canvas>();
        var canvas = made.AddComponent<TestCanvas>();
        canvas.SortOrderOffset = offset;
        return canvas;
    }

    public void WriteDownLife()
    {
        OnBeforePushedToStack += () => Life.Add("before push");
        OnAfterPushedToStack += () => Life.Add("after push");
        OnAfterOpenAnimation += () => Life.Add("opened");
        OnBeforePoppedFromStack += () => Life.Add("before pop");
        OnAfterPoppedFromStack += () => Life.Add("after pop");
        OnAfterCloseAnimation += () => Life.Add("closed");
        OnBeforeDestroyed += () => Life.Add("before end");
        OnAfterDestroyed += () => Life.Add("after end");
    }

    public void FinishClosing() => _onClosed!();

    public override void PlayCloseAnimation(Action onFinished)
    {
        _onClosed = onFinished;
        if (!ClosesLater)
        {
            FinishClosing();
        }
    }

    public override void OnCanvasOpenAnimationFinished() => Life.Add("opened itself");

    public override void OnCanvasBeforePoppedFromStack() => Life.Add("before pop itself");

    public override void OnCanvasAfterPoppedFromStack() => Life.Add("after pop itself");

    public override void OnCanvasCloseAnimationFinished() => Life.Add("closed itself");
}
