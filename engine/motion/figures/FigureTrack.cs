namespace Brindlecourt.Engine;

/// <summary>One of the things that a figure does at the same time, such as its gesture or its face.</summary>
internal sealed class FigureTrack
{
    private readonly Queue<FigureEntry> _next = new(capacity: 2);
    private readonly List<FigureEntry> _entries = [new(), new(), new(), new()];
    private readonly Func<FigureEntry, bool> _isPlaying;
    private FigureEntry? _previous;
    private float _mixed;
    private float _mixSeconds;

    public FigureTrack() => _isPlaying = entry => entry == Current;

    public FigureEntry? Current { get; private set; }

    public FigureEntry Play(FigureAnimation animation, bool loops, float mixSeconds)
    {
        var entry = TakeEntry(animation, loops);
        _next.Clear();
        Begin(entry, mixSeconds);
        return entry;
    }

    public FigureEntry Queue(FigureAnimation animation, bool loops)
    {
        var entry = TakeEntry(animation, loops);
        if (Current is null)
        {
            Begin(entry, 0f);
        }
        else
        {
            _next.Enqueue(entry);
        }

        return entry;
    }

    public void Advance(float seconds)
    {
        _mixed += seconds;
        if (Current is not { } current)
        {
            return;
        }

        var passEnd = current.Time - current.Phase + current.Animation.Seconds;
        current.Advance(seconds, _isPlaying);
        if (Current == current && current.Time >= passEnd && _next.TryDequeue(out var next))
        {
            Begin(next, FigurePlayer.MixSeconds);
            next.Advance((float)(current.Time - passEnd), _isPlaying);
        }
    }

    public void AddTo(FigurePose pose)
    {
        var share = _mixSeconds > 0f ? Math.Min(_mixed / _mixSeconds, 1f) : 1f;
        if (share < 1f && _previous is not null)
        {
            AddMoves(pose, _previous, 1f - share);
        }

        if (Current is { } current)
        {
            AddMoves(pose, current, share);
            AddLook(pose, current);
        }
    }

    private static void AddMoves(FigurePose pose, FigureEntry entry, float share)
    {
        foreach (var move in entry.Animation.Moves)
        {
            pose.Add(move.Part, move.Value, move.Course.Evaluate(entry.Phase) * share);
        }
    }

    private static void AddLook(FigurePose pose, FigureEntry entry)
    {
        var looks = entry.Animation.Looks;
        var last = looks.Length - 1;
        while (last > 0 && looks[last].Time > entry.Phase)
        {
            last--;
        }

        if (last >= 0)
        {
            pose.Talks |= looks[last].Talks;
            foreach (var (part, isShown) in looks[last].Parts)
            {
                pose.Show(part, isShown);
            }
        }
    }

    /// <summary>Figures pass the time with gestures, and a scene at rest is to allocate nothing.</summary>
    private FigureEntry TakeEntry(FigureAnimation animation, bool loops)
    {
        foreach (var entry in _entries)
        {
            if (entry != Current && entry != _previous && !_next.Contains(entry))
            {
                entry.Reset(animation, loops);
                return entry;
            }
        }

        _entries.Add(new FigureEntry());
        return TakeEntry(animation, loops);
    }

    private void Begin(FigureEntry entry, float mixSeconds)
    {
        _previous = Current;
        (_mixed, _mixSeconds) = (0f, mixSeconds);
        Current = entry;
    }
}
