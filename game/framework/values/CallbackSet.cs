namespace Brindlecourt;

/// <summary>Waits for several things to end: the last of the callbacks it hands out runs the final one.</summary>
public sealed class CallbackSet(Action? lastCallback)
{
    private Action? _lastCallback = lastCallback;
    private int _callbackNum;

    /// <summary>Callbacks handed out and not called yet.</summary>
    public int CallbackNum => _callbackNum;

    public Action GetCallback()
    {
        _callbackNum++;
        return CountDown;
    }

    private void CountDown()
    {
        _callbackNum--;
        if (_callbackNum > 0)
        {
            return;
        }

        var lastCallback = _lastCallback;
        _lastCallback = null;
        lastCallback?.Invoke();
    }
}
