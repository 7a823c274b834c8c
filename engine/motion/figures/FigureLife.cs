namespace Brindlecourt.Engine;

/// <summary>What a figure always does, whatever else it plays: it breathes, sways, blinks, and moves its mouth while it talks.</summary>
internal sealed class FigureLife(FigureRig rig)
{
    private const float BlinkSeconds = 0.12f;
    private const float MouthSeconds = 0.1f;

    private static readonly string[] TalkingMouths = ["mouth-open", "mouth-smile", "mouth-oh", "mouth-open", "mouth-oh", "mouth-smile"];

    private readonly int _body = rig.Find("body");
    private readonly int _head = rig.Find("head");
    private readonly int _openEyes = rig.Find("eyes-open");
    private readonly int _closedEyes = rig.Find("eyes-closed");
    private readonly int[] _mouths = [.. TalkingMouths.Select(rig.Find).Where(mouth => mouth >= 0)];

    // Two figures side by side must not breathe as one.
    private readonly double _start = Chance.Range(0f, 12f);
    private double _time;
    private double _blinkAt = Chance.Range(1f, 5f);

    public void Advance(float seconds)
    {
        _time += seconds;
        if (_time > _blinkAt + BlinkSeconds)
        {
            _blinkAt = _time + Chance.Range(3f, 5f);
        }
    }

    public void AddTo(FigurePose pose)
    {
        if (_body >= 0)
        {
            pose.Add(_body, PartValue.Higher, 0.0075f * (1f - Wave(2.4)));
        }

        if (_head >= 0)
        {
            pose.Add(_head, PartValue.Turn, Wave(3.0));
        }

        if (_openEyes >= 0 && _closedEyes >= 0 && pose.IsShown(_openEyes) && _time >= _blinkAt)
        {
            pose.Wear(_closedEyes);
        }

        if (pose.Talks && _mouths.Length > 0)
        {
            pose.Wear(_mouths[(int)(_time / MouthSeconds) % _mouths.Length]);
        }
    }

    /// <summary>From 1 to -1 and back in this many seconds.</summary>
    private float Wave(double seconds) => (float)Math.Cos(Math.Tau * (_start + _time) / seconds);
}
