using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>Makes many small pictures that fly, turn and fade by themselves.</summary>
public sealed class ParticleSystem : Visual
{
    [FromTemplate] private ParticleSettings _settings = new();
    [FromTemplate] private bool _playsAtOnce;

    private readonly List<ParticleSystem> _playedTogether = [];
    private Particle[] _particles = new Particle[16];
    private int _count;
    private bool? _loops;
    private bool _isEmitting;
    private bool _isPassBegun;
    private bool _mustReport;
    private float _time;
    private float _owed;

    /// <summary>It was played and is over now, with all that was played together with it.</summary>
    public event Action<ParticleSystem>? Stopped;

    public ParticleSettings Settings
    {
        get => _settings;
        set => _settings = value;
    }

    /// <summary>As the settings say, until somebody decides otherwise.</summary>
    public bool Loops
    {
        get => _loops ?? _settings.Loops;
        set => _loops = value;
    }

    /// <summary>The picture from whose surface particles come, in place of the settings' area.</summary>
    public SpriteRenderer? Source { get; set; }

    /// <summary>Whether particles are being made or are alive.</summary>
    public bool IsPlaying => _isEmitting || _count > 0;

    /// <summary>The size of a design pixel in the object's own coordinates.</summary>
    private float DesignPixel => Object.GetAbove<Canvas>() is null ? 1f / Sprite.PixelsPerUnit : 1f;

    /// <summary>Begins, together with all active ones below. Particles that are still alive stay.</summary>
    public void Play()
    {
        _playedTogether.Clear();
        Object.GetAllBelow(_playedTogether);
        foreach (var system in _playedTogether)
        {
            system.Begin();
        }

        _mustReport = true;
    }

    /// <summary>Makes no more particles; those that are alive live out their time.</summary>
    public void Stop()
    {
        if (_playedTogether.Count == 0)
        {
            Object.GetAllBelow(_playedTogether);
        }

        foreach (var system in _playedTogether)
        {
            system._isEmitting = false;
        }
    }

    protected internal override void OnEnabled()
    {
        if (_playsAtOnce)
        {
            Begin();
        }
    }

    protected internal override void OnDisabled()
    {
        _isEmitting = false;
        _mustReport = false;
        _count = 0;
    }

    protected internal override void OnAnimate()
    {
        if (_count > 0)
        {
            Age(Time.Delta);
        }

        if (_isEmitting)
        {
            Emit(Time.Delta);
        }

        if (_mustReport && !IsAnyPlaying())
        {
            _mustReport = false;
            Stopped?.Invoke(this);
        }
    }

    protected internal override void Draw(Painter painter)
    {
        // From design pixels, in which particles live, to the object's coordinates.
        var toObject = Matrix3x2.CreateScale(painter.DesignPixel);
        if (_settings.StaysBehind)
        {
            Matrix3x2.Invert(Object.WorldMatrix, out var fromWorld);
            toObject = Matrix3x2.CreateScale(1f / Sprite.PixelsPerUnit) * fromWorld;
        }

        foreach (ref readonly var particle in _particles.AsSpan(0, _count))
        {
            var share = particle.Age / particle.Life;
            var size = particle.Size * _settings.SizeOverLife.Evaluate(share);
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(particle.Angle));
            var place = new Matrix3x2(size * cos, size * sin, -size * sin, size * cos, particle.Place.X, particle.Place.Y);
            var color = Color.Lerp(_settings.Color, _settings.EndColor, share) * Color;
            var picture = particle.Sprite.Size;
            painter.DrawSprite(
                particle.Sprite,
                place * toObject,
                new Rect(-picture.X * particle.Sprite.Pivot.X, -picture.Y * particle.Sprite.Pivot.Y, picture.X, picture.Y),
                color with { A = color.A * Math.Clamp(_settings.AlphaOverLife.Evaluate(share), 0f, 1f) },
                _settings.IsAdditive);
        }
    }

    private void Begin()
    {
        _isEmitting = true;
        _isPassBegun = false;
        _time = -_settings.Delay;
        _owed = 0f;

        // Room for the fullest moment, or an endless emitter would allocate long after it began.
        if (_settings.Loops && _settings.Seconds > 0f)
        {
            var longestLife = MathF.Max(_settings.Life.X, _settings.Life.Y) + Time.LongestFrame;
            var most = (int)MathF.Ceiling(_settings.Rate * longestLife) + (_settings.Burst * (int)MathF.Ceiling(longestLife / _settings.Seconds)) + 1;
            Array.Resize(ref _particles, Math.Max(most, _particles.Length));
        }
    }

    private bool IsAnyPlaying()
    {
        foreach (var system in _playedTogether)
        {
            if (system is { IsAlive: true, IsPlaying: true })
            {
                return true;
            }
        }

        return false;
    }

    private void Age(float seconds)
    {
        var kept = MathF.Exp(-_settings.Drag * seconds);
        var gained = _settings.Gravity * seconds;
        var alive = 0;
        for (var i = 0; i < _count; i++)
        {
            ref var particle = ref _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                continue;
            }

            particle.Speed = (particle.Speed * kept) + gained;
            particle.Place += particle.Speed * seconds;
            particle.Angle += particle.Spin * seconds;
            _particles[alive++] = particle; // in order, or they would jump before and behind each other
        }

        _count = alive;
    }

    private void Emit(float seconds)
    {
        var before = MathF.Max(0f, _time);
        _time += seconds;
        if (_time < 0f)
        {
            return;
        }

        if (!_isPassBegun)
        {
            _isPassBegun = true;
            Add(_settings.Burst);
        }

        _owed += _settings.Rate * (MathF.Min(_time, _settings.Seconds) - before);
        Add((int)_owed);
        _owed -= (int)_owed;
        if (_time >= _settings.Seconds)
        {
            _isEmitting = Loops && _settings.Seconds > 0f;
            _isPassBegun = false;
            _time -= _settings.Seconds;
        }
    }

    private void Add(int count)
    {
        if (count <= 0 || _settings.Sprites.Length == 0)
        {
            return;
        }

        if (_count + count > _particles.Length)
        {
            Array.Resize(ref _particles, Math.Max(_count + count, _particles.Length * 2));
        }

        var (toParticles, turn, scale) = (Matrix3x2.CreateScale(1f / DesignPixel), 0f, 1f);
        if (_settings.StaysBehind)
        {
            var matrix = Object.WorldMatrix;
            toParticles = matrix * Matrix3x2.CreateScale(Sprite.PixelsPerUnit);
            turn = Object.Angle;
            scale = MathF.Sqrt(MathF.Abs(matrix.GetDeterminant())) * DesignPixel * Sprite.PixelsPerUnit;
        }

        for (var i = 0; i < count; i++)
        {
            // Those that come together share out the directions, or bursts would be lopsided.
            var angle = float.Lerp(_settings.Direction.X, _settings.Direction.Y, (i + Chance.Range(0f, 1f)) / count) + turn;
            var direction = float.DegreesToRadians(angle);
            _particles[_count++] = new Particle
            {
                Sprite = _settings.Sprites[Chance.Range(0, _settings.Sprites.Length)],
                Place = Vector2.Transform(PlaceOfBirth(), toParticles),
                Speed = new Vector2(MathF.Cos(direction), MathF.Sin(direction)) * Draw(_settings.Speed) * scale,
                Angle = Draw(_settings.Turn) + (_settings.FacesFlight ? angle : turn),
                Spin = Draw(_settings.Spin),
                Size = Draw(_settings.Size) * scale,
                Life = MathF.Max(0.001f, Draw(_settings.Life)),
            };
        }
    }

    private static float Draw(Vector2 range) => Chance.Range(range.X, range.Y);

    /// <summary>In the object's own coordinates.</summary>
    private Vector2 PlaceOfBirth()
    {
        var share = new Vector2(Chance.Range(0f, 1f), Chance.Range(0f, 1f));
        return Source is { IsAlive: true, Sprite: { } sprite } source
            ? Object.ToLocal(source.Object.ToWorld((share - sprite.Pivot) * sprite.Size / Sprite.PixelsPerUnit))
            : (share - new Vector2(0.5f)) * _settings.Area * DesignPixel;
    }
}
