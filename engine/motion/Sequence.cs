namespace Brindlecourt.Engine;

/// <summary>Tweens, pauses and calls that follow each other or run side by side.</summary>
public sealed class Sequence(SceneObject owner) : Tween(owner, 0f)
{
    private readonly List<(Tween Tween, double Start)> _parts = [];
    private double _lastStart;
    private double _end;
    private double _shown;

    private protected override float PassSeconds => (float)_end;

    /// <summary>Plays the tween after all that was added so far.</summary>
    public Sequence Append(Tween tween) => Add(tween, _end);

    public Sequence Append(Action action) => Append(new Sequence(Owner).OnEnd(action));

    /// <summary>Plays the tween together with the one that was added last.</summary>
    public Sequence Join(Tween tween) => Add(tween, _lastStart);

    public Sequence Pause(float seconds)
    {
        _lastStart = _end;
        _end += seconds;
        return this;
    }

    private Sequence Add(Tween tween, double start)
    {
        if (HasEnded)
        {
            throw new InvalidOperationException($"{this} has ended. Add its parts in the frame that makes it.");
        }

        if (double.IsInfinity(tween.TotalSeconds))
        {
            throw new ArgumentException($"{tween} never ends. Let the whole sequence repeat.", nameof(tween));
        }

        tween.IsPart = true;
        _parts.Add((tween, start));
        _lastStart = start;
        _end = Math.Max(_end, start + tween.TotalSeconds);
        return this;
    }

    private protected override void Restart()
    {
        for (var i = _parts.Count - 1; i >= 0; i--)
        {
            _parts[i].Tween.Rewind();
        }

        _shown = 0;
    }

    private protected override void Show(float progress)
    {
        // Without a length everything happens at once, whatever the ease says.
        var time = _end > 0 ? progress * _end : 0;
        var isForward = time >= _shown;
        for (var i = 0; i < _parts.Count; i++)
        {
            var (tween, start) = _parts[isForward ? i : _parts.Count - 1 - i];
            var end = start + tween.TotalSeconds;
            var isTouched = isForward ? time >= start && _shown <= end : _shown >= start && time < end;
            if (isTouched && Owner.IsAlive)
            {
                tween.Seek(Math.Clamp(time - start, 0, tween.TotalSeconds));
            }
        }

        _shown = time;
    }
}
