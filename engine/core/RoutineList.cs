namespace Brindlecourt.Engine;

/// <summary>The routines under way, in the order in which they were started.</summary>
internal sealed class RoutineList
{
    private readonly List<Routine> _routines = [];

    public void Start(Routine routine)
    {
        routine.Step();
        if (routine.IsRunning)
        {
            _routines.Add(routine);
        }
    }

    public void Step()
    {
        // Those that start meanwhile have had their turn of this frame.
        var count = _routines.Count;
        for (var i = 0; i < count; i++)
        {
            _routines[i].Step();
        }

        _routines.RemoveAll(static routine => !routine.IsRunning);
    }

    public void StopAll(Behaviour owner)
    {
        for (var i = 0; i < _routines.Count; i++)
        {
            if (ReferenceEquals(_routines[i].Owner, owner))
            {
                _routines[i].Stop();
            }
        }
    }
}
