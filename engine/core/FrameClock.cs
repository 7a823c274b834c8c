namespace Brindlecourt.Engine;

/// <summary>
/// The clock behind dates, delays and timers. Without a source it stands still but for the frames that are stepped, so a test
/// moves the time itself. Timers fire on the game's thread only.
/// </summary>
public sealed class FrameClock : TimeProvider
{
    private static readonly DateTimeOffset FirstDay = new(2026, 12, 1, 12, 0, 0, TimeSpan.Zero);

    private readonly TimeProvider? _source;
    private readonly long _start;
    private readonly List<FrameTimer> _timers = [];
    private TimeSpan _stepped;
    private TimeSpan _slept;

    internal FrameClock(TimeProvider? source)
    {
        _source = source;
        _start = source?.GetTimestamp() ?? 0;
    }

    /// <summary>Real time since the start.</summary>
    public TimeSpan Elapsed => _source?.GetElapsedTime(_start) ?? _stepped;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override TimeZoneInfo LocalTimeZone => _source?.LocalTimeZone ?? TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => _source?.GetUtcNow() ?? FirstDay + _stepped + _slept;

    public override long GetTimestamp() => Elapsed.Ticks;

    /// <summary>Lets time pass without frames, as between two runs of the program. Only for a clock without a source.</summary>
    public void Skip(TimeSpan time) => _stepped += time;

    /// <summary>The machine sleeps: the date goes on, and real time stands still. Only for a clock without a source.</summary>
    public void Sleep(TimeSpan time) => _slept += time;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new FrameTimer(this, callback, state);
        lock (_timers)
        {
            _timers.Add(timer);
        }

        timer.Change(dueTime, period);
        return timer;
    }

    internal void Advance(float seconds)
    {
        _stepped += TimeSpan.FromSeconds(seconds);
        for (var i = 0; TimerAt(i) is { } timer; i++)
        {
            timer.FireIfDue();
        }

        lock (_timers)
        {
            _timers.RemoveAll(static timer => timer.IsDisposed);
        }
    }

    private FrameTimer? TimerAt(int index)
    {
        lock (_timers)
        {
            return index < _timers.Count ? _timers[index] : null;
        }
    }

    private sealed class FrameTimer(FrameClock clock, TimerCallback callback, object? state) : ITimer
    {
        private TimeSpan _due = Timeout.InfiniteTimeSpan;
        private TimeSpan _period = Timeout.InfiniteTimeSpan;

        public bool IsDisposed { get; private set; }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            _due = dueTime == Timeout.InfiniteTimeSpan ? dueTime : clock.Elapsed + dueTime;
            _period = period;
            return !IsDisposed;
        }

        public void FireIfDue()
        {
            if (IsDisposed || _due == Timeout.InfiniteTimeSpan || clock.Elapsed < _due)
            {
                return;
            }

            var hasPeriod = _period > TimeSpan.Zero;
            _due = hasPeriod ? clock.Elapsed + _period : Timeout.InfiniteTimeSpan;
            World.Guard(this, static timer => timer.Fire());
        }

        public void Dispose() => IsDisposed = true;

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }

        private void Fire() => callback(state);
    }
}
