namespace Brindlecourt.Tests;

public sealed class WindowOpenCallHandlerTests : IDisposable
{
    private readonly TestScene _scene = new();
    private readonly WindowOpenCallHandler _queue;
    private readonly List<string> _opened = [];

    public WindowOpenCallHandlerTests() => _queue = new WindowOpenCallHandler(() => _scene.Stack.TopCanvas);

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void Windows_open_one_after_another_whatever_their_users_do()
    {
        _scene.World.ExpectsErrors = true;
        Enqueue("bonus");
        _queue.Enqueue(() => null, withDequeue: true);
        _queue.Enqueue(() => throw new InvalidOperationException("The sale is over."), withDequeue: true);
        Enqueue("news");
        Assert.Equal(["bonus"], _opened);

        _scene.Stack.TopCanvas!.OnAfterCloseAnimation = null;
        _scene.Stack.TopCanvas.RemoveFromStack();
        Assert.Equal(["bonus", "news"], _opened);
    }

    [Fact]
    public void The_next_window_waits_for_what_the_last_has_left_on_the_screen()
    {
        Enqueue("sale");
        Enqueue("news");
        var sale = _scene.Stack.TopCanvas!;
        var goods = _scene.Stack.Push(TestCanvas.Make());
        sale.RemoveFromStack();
        Assert.Equal(["sale"], _opened);

        goods.RemoveFromStack();
        Assert.Equal(["sale", "news"], _opened);
    }

    [Fact]
    public void A_cleared_queue_goes_on_with_what_comes_later()
    {
        Enqueue("bonus");
        Enqueue("news");
        _queue.Clear();
        Enqueue("sale");
        Assert.Equal((1, 1), (_opened.Count, _queue.QueueSize));

        _scene.Stack.TopCanvas!.RemoveFromStack();
        Assert.Equal(["bonus", "sale"], _opened);
    }

    private void Enqueue(string name) => _queue.Enqueue(
        () =>
        {
            _opened.Add(name);
            return _scene.Stack.Push(TestCanvas.Make());
        },
        withDequeue: true);
}
