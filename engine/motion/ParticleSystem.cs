/*
 * Play gathers the systems that Object.GetAllBelow finds and begins each of them, which empties
 * it, resets its clock and makes its burst due. After that each system runs on its own: OnAnimate
 * ages and moves the particles, then adds new ones while it emits, and Draw paints the sprite once
 * for each. The list of systems is kept by the one whose Play was called, so that one can stop
 * them together and raise Stopped when all are done.
 */
using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>
/// Throws out many small pictures that fly, turn and fade: sparks, petals, dust. Pairs of numbers are the least and the most of
/// what chance may choose. Systems below its object play with it.
/// </summary>
public sealed class ParticleSystem : Visual, IPictured
{
    [FromTemplate] private Sprite? _sprite;
    [FromTemplate] private bool _loops;
    [FromTemplate] private bool _playsAtOnce = true;
    [FromTemplate] private bool _isAdditive;

    /// <summary>Particles go on their own way when the object moves.</summary>
    [FromTemplate] private bool _staysBehind;

    // How many, and for how long.
    [FromTemplate] private int _burst;
    [FromTemplate] private float _rate;
    /// <summary>
    /// Length of one pass of emitting, not of a particle's life. At its end a loop throws the burst
    /// again; without a loop emitting ends, and the particles still live out their lifetime.
    /// </summary>
    [FromTemplate] private float _seconds = 1f;
    [FromTemplate] private Vector2 _lifetime = Vector2.One;

    // Where they begin, around the object, and how they fly: local units, seconds and degrees.
    [FromTemplate] private Vector2 _spread;
    [FromTemplate] private Vector2 _direction = new(0f, 360f);
    [FromTemplate] private Vector2 _speed = Vector2.One;
    /// <summary>
    /// Added to the velocity as it stands, so it pulls along the world's axes when particles stay
    /// behind and along the object's own axes otherwise.
    /// </summary>
    [FromTemplate] private Vector2 _gravity;
    [FromTemplate] private Vector2 _angle;
    [FromTemplate] private Vector2 _spin;

    // How they look, over a life from 0 to 1.
    [FromTemplate] private Vector2 _scale = Vector2.One;
    [FromTemplate] private Curve _growth = new([new CurveKey(0f, 1f, 0f, 0f)]);
    [FromTemplate] private Curve _opacity = new([new CurveKey(0f, 1f, 0f, 0f)]);

    private readonly List<Particle> _particles = [];
    /// <summary>
    /// Filled by Play on this system alone. A system that was begun by another one's Play has an
    /// empty list here and raises no Stopped of its own.
    /// </summary>
    private readonly List<ParticleSystem> _playing = [];
    private double _time;
    /// <summary>
    /// Particles owed but not yet thrown. The fraction stays for the next frame, so slow rates work
    /// at any frame rate.
    /// </summary>
    private float _due;
    private bool _isEmitting;

    /// <summary>Nothing is left to see, here or in the systems that played with it.</summary>
    public event Action? Stopped;

    public Sprite? Sprite
    {
        get => _sprite;
        set => _sprite = value;
    }

    public bool Loops
    {
        get => _loops;
        set => _loops = value;
    }

    public int ParticleCount => _particles.Count;

    /// <summary>Until the last particle has gone, here or in the systems that play with it.</summary>
    public bool IsPlaying => HasParticles || _playing.Count > 0;

    /// <summary>
    /// Emitting counts even with no particle alive, or a slow rate would look finished in the gaps
    /// between two particles.
    /// </summary>
    private bool HasParticles => _isEmitting || _particles.Count > 0;

    public void Play()
    {
        _playing.Clear();
        Object.GetAllBelow(_playing);
        foreach (var system in _playing)
        {
            system.Begin();
        }
    }

    /// <summary>No new particles; those under way live out their time.</summary>
    public void StopEmitting()
    {
        _isEmitting = false;
        foreach (var system in _playing)
        {
            system._isEmitting = false;
        }
    }

    protected internal override void OnEnabled()
    {
        // Another system's Play may have begun this one already; playing again would throw away
        // its particles and start it over.
        if (_playsAtOnce && !_isEmitting)
        {
            Play();
        }
    }

    protected internal override void OnDisabled()
    {
        // With the list emptied, OnAnimate finds nothing to wait for, so a run cut off here ends
        // without Stopped.
        _isEmitting = false;
        _particles.Clear();
        _playing.Clear();
    }

    protected internal override void OnAnimate()
    {
        // Moving comes before emitting, so a new particle is first drawn at the place where it was
        // born, with age 0.
        Move(Time.Delta);
        if (_isEmitting)
        {
            Emit(Time.Delta);
        }

        // The list is emptied before the event: Stopped comes once for a run, and a handler that
        // calls Play keeps the list it has just filled.
        if (_playing.Count > 0 && !_playing.Exists(static system => system is { IsRunning: true, HasParticles: true }))
        {
            _playing.Clear();
            Stopped?.Invoke();
        }
    }

    protected internal override void Draw(Painter painter)
    {
        if (_sprite is not { } sprite)
        {
            return;
        }

        var rect = painter.NaturalRect(sprite);
        var toLocal = Matrix3x2.Identity;
        // Particles that stay behind are kept in world coordinates, and the inverse brings them
        // back to the object's space for drawing. A world matrix without an inverse, as with a
        // scale of 0, draws nothing.
        if (_staysBehind && !Matrix3x2.Invert(Object.WorldMatrix, out toLocal))
        {
            return;
        }

        foreach (var particle in _particles)
        {
            var life = particle.Age / particle.Lifetime;
            // Scales, then turns around the sprite's own origin. The position is set afterwards,
            // so that neither of them shifts it.
            var place = Matrix3x2.CreateScale(particle.Scale * _growth.Evaluate(life))
                * Matrix3x2.CreateRotation(float.DegreesToRadians(particle.Angle));
            place.Translation = particle.Position;
            var color = Color.WithAlpha(Color.A * _opacity.Evaluate(life));
            painter.DrawSprite(sprite, place * toLocal, rect, color, _isAdditive);
        }
    }

    private static float Choose(Vector2 range) => Chance.Range(range.X, range.Y);

    private void Begin()
    {
        _particles.Clear();
        _time = 0;
        _due = _burst;
        _isEmitting = true;
    }

    private void Move(float seconds)
    {
        // Backwards, so that removing one does not skip its neighbour.
        for (var i = _particles.Count - 1; i >= 0; i--)
        {
            var particle = _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Lifetime)
            {
                _particles.RemoveAt(i);
                continue;
            }

            particle.Velocity += _gravity * seconds;
            particle.Position += particle.Velocity * seconds;
            particle.Angle += particle.Spin * seconds;
            // Particle is a struct: the loop changed a copy, which has to be written back.
            _particles[i] = particle;
        }
    }

    private void Emit(float seconds)
    {
        _time += seconds;
        // At a rate of 10 and frames of 0.016 seconds this adds 0.16, so the seventh frame reaches
        // 1.12, throws one particle and keeps 0.12.
        _due += _rate * seconds;
        // What is due is still thrown below in the frame that ends the pass. With _seconds at 0
        // and no loop, the whole burst therefore comes in the first frame and emitting is over.
        if (_time >= _seconds)
        {
            _isEmitting = _loops;
            _time = 0;
            _due += _loops ? _burst : 0;
        }

        for (; _due >= 1f; _due--)
        {
            _particles.Add(NewParticle());
        }
    }

    private Particle NewParticle()
    {
        // 0 degrees flies along positive X, 90 along positive Y. The spread is a full width and
        // height: 4 by 2 gives places from -2 to 2 and from -1 to 1.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Choose(_direction)));
        var particle = new Particle
        {
            Position = new Vector2(Chance.Range(-_spread.X, _spread.X), Chance.Range(-_spread.Y, _spread.Y)) / 2f,
            Velocity = new Vector2(cos, sin) * Choose(_speed),
            Lifetime = Choose(_lifetime),
            Scale = Choose(_scale),
            Angle = Choose(_angle),
            Spin = Choose(_spin),
        };
        // Place, velocity and size are fixed in world terms at birth, so later moves of the object
        // leave the particle alone. TransformNormal leaves out the object's position, which must
        // not count as speed.
        if (_staysBehind)
        {
            var toWorld = Object.WorldMatrix;
            particle.Position = Vector2.Transform(particle.Position, toWorld);
            particle.Velocity = Vector2.TransformNormal(particle.Velocity, toWorld);
            particle.Scale *= Object.Scale.Y;
        }

        return particle;
    }

    private struct Particle
    {
        public Vector2 Position;
        public Vector2 Velocity;
        public float Age;
        public float Lifetime;
        public float Scale;
        public float Angle;
        public float Spin;
    }
}
