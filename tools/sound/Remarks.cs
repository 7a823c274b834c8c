namespace Brindlecourt.Sound;

/// <summary>Collects what is to be said about the sounds, so that one build tells everything at once.</summary>
public sealed class Remarks
{
    private readonly List<Remark> _all = [];
    private readonly Lock _gate = new();

    public IReadOnlyList<Remark> All => _all;

    public bool HasFaults => _all.Exists(remark => remark.IsFault);

    public void Refuse(string file, int line, string text) => Add(new Remark(file, line, text, IsFault: true));

    public void Warn(string file, int line, string text) => Add(new Remark(file, line, text, IsFault: false));

    /// <summary>Warns of every figure that is not good.</summary>
    public void Judge(string file, int line, IEnumerable<Measure> measures)
    {
        foreach (var measure in measures.Where(measure => !measure.IsGood))
        {
            Warn(file, line, $"{measure}. {measure.Advice}");
        }
    }

    private void Add(Remark remark)
    {
        // Effects are recorded on several threads.
        lock (_gate)
        {
            _all.Add(remark);
        }
    }
}
