using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>
/// Shows a cut-out character and lets it act, in the world or on a canvas. Its soles stand on the object's place. What it does
/// on a higher track comes on top of the lower ones: a face on top of a gesture.
/// </summary>
public sealed class FigurePlayer : Visual
{
    /// <summary>How long a new animation takes over from one that was not over yet.</summary>
    public const float MixSeconds = 0.12f;

    [FromTemplate] private Figure? _figure;
    [FromTemplate] private string? _animation;
    [FromTemplate] private bool _isFlipped;

    private readonly List<FigureTrack> _tracks = [];
    private FigureRig? _rig;
    private FigurePose? _pose;
    private FigureLife? _life;

    public Figure? Figure
    {
        get => _figure;
        set
        {
            _figure = value;
            _rig = null;
            _tracks.Clear();
        }
    }

    /// <summary>All that the figure can do, in the order in which it is written.</summary>
    public IReadOnlyList<FigureAnimation> Animations => Rig?.Animations ?? [];

    public int TrackCount => _tracks.Count;

    public bool IsFlipped
    {
        get => _isFlipped;
        set => _isFlipped = value;
    }

    private FigureRig? Rig
    {
        get
        {
            if (_rig is null && _figure is not null)
            {
                _rig = FigureRig.Of(_figure);
                _pose = new FigurePose(_rig);
                _life = new FigureLife(_rig);
            }

            return _rig;
        }
    }

    public FigureAnimation? Find(string animation)
    {
        foreach (var known in Animations)
        {
            if (known.Name == animation)
            {
                return known;
            }
        }

        return null;
    }

    public FigureEntry Play(int track, string animation, bool loops = false) => Play(track, Find(animation) ?? throw Lacks(animation), loops);

    /// <summary>Takes the place of whatever the track plays or has queued.</summary>
    public FigureEntry Play(int track, FigureAnimation animation, bool loops = false, float mixSeconds = MixSeconds) =>
        TrackAt(track).Play(animation, loops, mixSeconds);

    /// <summary>Plays when the track's last animation, or its present pass, is over.</summary>
    public FigureEntry Queue(int track, FigureAnimation animation, bool loops = false) => TrackAt(track).Queue(animation, loops);

    /// <summary>Lets go of what the track did, at once or within a while.</summary>
    public void Stop(int track, float mixSeconds = MixSeconds) => Play(track, FigureAnimation.Empty, mixSeconds: mixSeconds);

    /// <summary>What the track plays now; null when it has never played.</summary>
    public FigureEntry? GetCurrent(int track) => track < _tracks.Count ? _tracks[track].Current : null;

    /// <summary>Takes the pose of this moment now, for a change that must show in this frame.</summary>
    public void Refresh()
    {
        if (Rig is null)
        {
            return;
        }

        _pose!.Reset();
        foreach (var track in _tracks)
        {
            track.AddTo(_pose);
        }

        _life!.AddTo(_pose);
        _pose.Arrange();
    }

    protected internal override void OnEnabled()
    {
        if (_animation is not null && _tracks.Count == 0)
        {
            Play(0, _animation, loops: true);
        }

        Refresh();
    }

    protected internal override void OnAnimate()
    {
        if (Rig is null)
        {
            return;
        }

        _life!.Advance(Time.Delta);
        for (var i = 0; i < _tracks.Count; i++)
        {
            _tracks[i].Advance(Time.Delta);
        }

        Refresh();
    }

    protected internal override void Draw(Painter painter)
    {
        if (Rig is not { } rig)
        {
            return;
        }

        var toLocal = Matrix3x2.CreateScale(_isFlipped ? -painter.DesignPixel : painter.DesignPixel, painter.DesignPixel);
        for (var i = 0; i < rig.Parts.Count; i++)
        {
            if (_pose!.IsShown(i))
            {
                var sprite = rig.Parts[i].Sprite;
                var origin = -sprite.Size * sprite.Pivot;
                var whole = new Rect(origin.X, origin.Y, sprite.Size.X, sprite.Size.Y);
                painter.DrawSprite(sprite, _pose.PlaceOf(i) * toLocal, whole, Color);
            }
        }
    }

    private FigureTrack TrackAt(int index)
    {
        while (_tracks.Count <= index)
        {
            _tracks.Add(new FigureTrack());
        }

        return _tracks[index];
    }

    private ArgumentException Lacks(string animation) =>
        new($"{_figure?.Name ?? "No figure"} cannot '{animation}'. {Nearest.Advise(animation, Animations.Select(known => known.Name))}");
}
