namespace Brindlecourt.Engine;

/// <summary>
/// A change that takes its time. It begins in the frame that made it, belongs to an object and dies with it. A routine can wait
/// for it.
/// </summary>
public abstract class Tween : IWaitCondition
{
    private readonly long _madeInFrame = Time.Frame;
    private readonly float _seconds;
    private Curve _ease = Curve.Linear;
    private Action? _onEnd;
    private float _delay;
    private int _passes = 1;
    private bool _runsOnScreenTime;

    private double _time;
    private int _pass;
    private bool _hasBegun;
    private bool _hasEnded;
    private bool _isStopped;

    private protected Tween(SceneObject owner, float seconds)
    {
        Owner = owner;
        _seconds = seconds;
        World.Current.Tweens.Add(this);
    }

    public SceneObject Owner { get; }

    public bool IsRunning => !_hasEnded && !_isStopped && Owner.IsAlive;

    bool IWaitCondition.KeepWaiting => IsRunning;

    /// <summary>A part of a sequence is moved by it alone.</summary>
    internal bool IsPart { get; set; }

    /// <summary>With delay and repetitions.</summary>
    internal double TotalSeconds => _passes == int.MaxValue ? double.PositiveInfinity : _delay + ((double)PassSeconds * _passes);

    private protected bool HasEnded => _hasEnded;

    private protected virtual float PassSeconds => _seconds;

    /// <summary>The value is start + (end - start) x curve, also at the end: a curve that comes back brings the value back.</summary>
    public Tween With(Curve ease)
    {
        _ease = ease;
        return this;
    }

    public Tween Delay(float seconds)
    {
        _delay = seconds;
        return this;
    }

    public Tween Repeat(int times)
    {
        _passes = times;
        return this;
    }

    public Tween RepeatForever() => Repeat(int.MaxValue);

    /// <summary>Runs on while the game's own time is slowed or stands still.</summary>
    public Tween OnScreenTime()
    {
        _runsOnScreenTime = true;
        return this;
    }

    /// <summary>Called once, as the last thing that happens, and never after a stop.</summary>
    public Tween OnEnd(Action onEnd)
    {
        _onEnd += onEnd;
        return this;
    }

    /// <summary>Leaves everything as it is now.</summary>
    public void Stop() => _isStopped = true;

    /// <summary>Goes to the end at once. What repeats for ever ends its present pass.</summary>
    public void Complete()
    {
        if (!IsRunning)
        {
            return;
        }

        if (_passes == int.MaxValue)
        {
            _passes = _pass + 1;
        }

        Seek(TotalSeconds);
    }

    public override string ToString() => $"{GetType().Name} of {Owner}";

    internal void Advance()
    {
        if (_madeInFrame != Time.Frame)
        {
            _time += _runsOnScreenTime ? Time.ScreenDelta : Time.Delta;
        }

        Seek(_time);
    }

    /// <summary>Shows a moment, counted from the beginning of the delay. A sequence may also go back.</summary>
    internal void Seek(double time)
    {
        if (_isStopped || !Owner.IsAlive || (!_hasBegun && time < _delay))
        {
            return;
        }

        if (!_hasBegun)
        {
            _hasBegun = true;
            Begin();
        }

        if (PassSeconds <= 0f)
        {
            _passes = 1;
        }

        var passes = PassSeconds > 0f ? Math.Max(0.0, (time - _delay) / PassSeconds) : 1.0;
        var pass = (int)Math.Min(passes, _passes - 1);
        for (; _pass < pass && IsRunning; _pass++)
        {
            Show(_ease.Evaluate(1f));
            Restart();
        }

        Show(_ease.Evaluate((float)Math.Min(passes - pass, 1.0)));
        var hadEnded = _hasEnded;
        _hasEnded = time >= TotalSeconds;
        if (_hasEnded && !hadEnded && !_isStopped && Owner.IsAlive)
        {
            // Whatever fails there must not keep the rest of a sequence from its end.
            World.Guard(this, static tween => tween._onEnd?.Invoke());
        }
    }

    /// <summary>Goes back to the beginning, for the next pass of the sequence that this is a part of.</summary>
    internal void Rewind()
    {
        if (_hasBegun && !_isStopped && Owner.IsAlive)
        {
            Restart();
            Show(_ease.Evaluate(0f));
        }

        _pass = 0;
        _hasEnded = false;
    }

    /// <summary>Once, when the delay is over: the time to note where the change starts from.</summary>
    private protected virtual void Begin()
    {
    }

    /// <summary>Before each further pass.</summary>
    private protected virtual void Restart()
    {
    }

    /// <param name="progress">0 at the start, 1 at the end, and anything that the ease makes of it.</param>
    private protected abstract void Show(float progress);
}
