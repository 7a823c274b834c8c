namespace Brindlecourt.Tests;

public sealed class CanvasStackTests : IDisposable
{
    private readonly TestScene _scene = new();

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void A_window_lives_its_life_in_order()
    {
        var window = TestCanvas.Make();
        window.WriteDownLife();
        _scene.Stack.OnStackPushed = (type, _) => window.Life.Add($"pushed {type.Name}");
        _scene.Stack.OnStackPopped = (type, _) => window.Life.Add($"popped {type.Name}");

        _scene.Stack.Push(window);
        Assert.Equal(["before push", "opened itself", "opened", "after push", "pushed TestCanvas"], window.Life);

        window.Life.Clear();
        window.RemoveFromStack();
        Assert.Equal(
            [
                "before pop itself", "before pop", "after pop itself", "after pop",
                "closed itself", "closed", "before end", "after end", "popped TestCanvas",
            ],
            window.Life);
        Assert.False(window.IsAlive);
    }

    [Fact]
    public void Each_window_counts_its_order_from_the_one_that_is_on_top()
    {
        var first = _scene.Stack.Push(TestCanvas.Make());
        var raised = _scene.Stack.Push(TestCanvas.Make(offset: 5));
        first.RemoveFromStack();
        var third = _scene.Stack.Push(TestCanvas.Make());
        third.RemoveFromStack();
        var fourth = _scene.Stack.Push(TestCanvas.Make());

        Assert.Equal(
            (10, 25, 35, 35),
            (first.Canvas.SortingOrder, raised.Canvas.SortingOrder, third.Canvas.SortingOrder, fourth.Canvas.SortingOrder));
        Assert.Equal(_scene.Stack.Canvas.SortingLayer, raised.SortLayerId);
    }

    [Fact]
    public void A_swap_can_hide_the_end_of_the_old_window_from_its_users()
    {
        var old = _scene.Stack.Push(TestCanvas.Make());
        old.WriteDownLife();
        old.Life.Clear();
        Assert.Null(_scene.Stack.Swap<TestCanvas>(old, null, disableTopCanvasCallback: true));
        Assert.True(_scene.Stack.IsTopCanvas(old));

        var next = _scene.Stack.Swap(old, TestCanvas.Make(), disableTopCanvasCallback: true);
        Assert.Equal(["before pop itself", "after pop itself", "closed itself"], old.Life);
        Assert.True(_scene.Stack.IsTopCanvas(next));
    }

    [Fact]
    public void Clearing_throws_windows_away_without_a_word()
    {
        var windows = new[] { TestCanvas.Make(), TestCanvas.Make() };
        foreach (var window in windows)
        {
            _scene.Stack.Push(window);
            window.WriteDownLife();
            window.Life.Clear();
        }

        _scene.Stack.Clear();
        Assert.All(windows, window => Assert.Empty(window.Life));
        Assert.All(windows, window => Assert.False(window.IsAlive));
        Assert.False(_scene.Stack.HasCanvas);
    }

    [Fact]
    public void A_closing_window_answers_no_tap_and_lets_none_through()
    {
        var heard = new List<string>();
        AddButton(_scene.Stack.RootTransform, "below");
        var window = _scene.Stack.Push(TestCanvas.Make());
        window.ClosesLater = true;
        var button = AddButton(window.Object, "window");
        _scene.Tap(button);
        window.RemoveFromStack();
        _scene.Tap(button);
        Assert.Equal(["window"], heard);

        window.FinishClosing();
        _scene.World.Step();
        _scene.Tap(_scene.Stack.RootTransform);
        Assert.Equal(["window", "below"], heard);

        SceneObject AddButton(SceneObject parent, string name)
        {
            var button = new SceneObject(name, parent);
            button.AddComponent<Image>();
            button.AddComponent<Button>().Clicked += () => heard.Add(name);
            return button;
        }
    }

    [Fact]
    public void A_mistake_of_a_user_leaves_no_window_behind()
    {
        _scene.World.ExpectsErrors = true;
        var window = _scene.Stack.Push(TestCanvas.Make());
        window.OnAfterCloseAnimation += () => throw new InvalidOperationException("oops");
        window.RemoveFromStack();

        Assert.False(window.IsAlive);
        Assert.Single(_scene.World.Errors);
    }

    [Fact]
    public void A_touch_blocker_reports_taps_but_neither_double_taps_nor_drags()
    {
        var clicks = 0;
        var area = new SceneObject("area", _scene.Stack.RootTransform);
        area.AddComponent<Area>().FillParent();
        area.AddComponent<Image>();
        area.AddComponent<TouchBlocker>().OnClicked = () => clicks++;

        _scene.Tap(area);
        _scene.Tap(area);
        Assert.Equal(1, clicks);

        _scene.World.Run(0.2);
        Pointer.Press(new(100f, 100f));
        _scene.World.Step();
        Pointer.Move(new(200f, 200f));
        _scene.World.Step();
        Pointer.Lift();
        _scene.World.Step();
        Assert.Equal(1, clicks);

        _scene.Tap(area);
        Assert.Equal(2, clicks);
    }
}
