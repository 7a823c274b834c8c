using System.Collections;

namespace Brindlecourt.Engine;

/// <summary>
/// A sequence of steps that waits between them without holding up the frame. Steps may yield null (next frame), an
/// <see cref="IWaitCondition"/>, a task, another routine or a nested sequence.
/// </summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> _steps = new();
    private readonly Action<Exception>? _onFailed;
    private object? _awaited;
    private long _steppedInFrame = -1;
    private bool _isStepping;

    internal Routine(Behaviour owner, IEnumerator steps, Action<Exception>? onFailed)
    {
        Owner = owner;
        _onFailed = onFailed;
        _steps.Push(steps);
    }

    public bool IsRunning { get; private set; } = true;

    internal Behaviour Owner { get; }

    /// <summary>Ends the routine for good; its <c>finally</c> blocks run. Does nothing once it has ended.</summary>
    public void Stop()
    {
        IsRunning = false;
        if (!_isStepping)
        {
            DisposeSteps();
        }
    }

    /// <summary>Goes on, but only once in a frame: what begins in the middle of one waits for the next.</summary>
    internal void Step()
    {
        if (!IsRunning || !Owner.IsAlive || _steppedInFrame == Time.Frame)
        {
            return;
        }

        _steppedInFrame = Time.Frame;
        Exception? failure = null;
        _isStepping = true;
        try
        {
            if (!IsAwaiting())
            {
                while (IsRunning && !MoveToNextWait())
                {
                }
            }
        }
        catch (Exception exception)
        {
            IsRunning = false;
            failure = exception;
        }

        _isStepping = false;
        if (!IsRunning)
        {
            DisposeSteps();
        }

        if (failure is not null)
        {
            Log.Error($"A routine of {Owner} failed.", failure);
            if (_onFailed is not null)
            {
                World.Guard(failure, _onFailed);
            }
        }
    }

    private bool IsAwaiting() => _awaited switch
    {
        IWaitCondition condition => condition.KeepWaiting,
        Routine routine => routine.IsRunning,
        Task task => !task.IsCompleted,
        _ => false,
    };

    /// <summary>Runs to the next wait. False when a sequence began or ended and the next step follows at once.</summary>
    private bool MoveToNextWait()
    {
        (_awaited as Task)?.GetAwaiter().GetResult();
        _awaited = null;
        var current = _steps.Peek();
        if (!current.MoveNext())
        {
            _steps.Pop();
            (current as IDisposable)?.Dispose();
            IsRunning = _steps.Count > 0;
            return false;
        }

        switch (current.Current)
        {
            case null or IWaitCondition or Task:
                _awaited = current.Current;
                return true;
            case Routine routine:
                _awaited = routine;
                return routine.IsRunning;
            case IEnumerator nested:
                _steps.Push(nested);
                return false;
            case var other:
                throw new InvalidOperationException($"A routine cannot wait for a {other.GetType().Name}.");
        }
    }

    private void DisposeSteps()
    {
        while (_steps.TryPop(out var steps))
        {
            try
            {
                (steps as IDisposable)?.Dispose();
            }
            catch (Exception exception)
            {
                Log.Error($"The end of a routine of {Owner} failed.", exception);
            }
        }
    }
}
