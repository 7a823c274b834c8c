namespace Brindlecourt;

/// <summary>Opens windows one after another: the next when nothing lies over the scene any more.</summary>
/// <param name="findTop">What lies on top, also when it came from elsewhere: the goods of an offer, or a window that was handed over to.</param>
public sealed class WindowOpenCallHandler(Func<StackableCanvas?> findTop) : IDisposable
{
    private readonly Queue<WindowOpenCall> _openCallQueue = new();
    private bool _isShowing;

    /// <summary>Opens a window, or answers none when there is nothing to show any more.</summary>
    public delegate StackableCanvas? WindowOpenCall();

    public int QueueSize => _openCallQueue.Count;

    public void Enqueue(WindowOpenCall openCall, bool withDequeue)
    {
        _openCallQueue.Enqueue(openCall);
        if (withDequeue)
        {
            Dequeue();
        }
    }

    public void Dequeue()
    {
        while (!_isShowing && _openCallQueue.Count > 0)
        {
            _isShowing = true;
            if ((findTop() ?? Open(_openCallQueue.Dequeue())) is { } window)
            {
                window.Closed += ShowNext;
            }
            else
            {
                _isShowing = false;
            }
        }
    }

    /// <summary>A window that shows stays, and the queue goes on after it.</summary>
    public void Clear() => _openCallQueue.Clear();

    public void Dispose() => Clear();

    private static StackableCanvas? Open(WindowOpenCall openCall)
    {
        try
        {
            return openCall();
        }
        catch (Exception exception)
        {
            Log.Error("A queued window could not open.", exception);
            return null;
        }
    }

    private void ShowNext()
    {
        _isShowing = false;
        Dequeue();
    }
}
