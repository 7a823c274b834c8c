namespace Brindlecourt;

/// <summary>Opens windows one after another: the next when the last has closed.</summary>
public sealed class WindowOpenCallHandler : IDisposable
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
        while (!_isShowing && _openCallQueue.TryDequeue(out var openCall))
        {
            _isShowing = true;
            if (Open(openCall) is { } window)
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
