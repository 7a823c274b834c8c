namespace Brindlecourt;

/// <summary>
/// How something flies to the place where it is counted: it sets out a little to the side and turns towards its goal on the way.
/// Each flight runs on a clone of its setting.
/// </summary>
public sealed class FlyingObjectInfo
{
    /// <summary>A flight that has missed its goal ends after this many times the planned duration.</summary>
    private const float LongestFlight = 4f;

    /// <summary>Even after a blast that frees half the board, the last flight sets out within these seconds.</summary>
    private const float LongestWait = 0.5f;

    [FromTemplate] private float _speed = 1f;

    /// <summary>How strongly the flight turns to its goal, from 0 to 1 over its planned duration.</summary>
    [FromTemplate] private Curve _xCurve = null!;
    [FromTemplate] private Curve _yCurve = null!;
    [FromTemplate] private Curve _scaleCurve = null!;
    [FromTemplate] private Curve _alphaCurve = null!;

    /// <summary>How far beside the goal, in units, a flight may aim when it sets out.</summary>
    [FromTemplate] private float _variation = 1f;

    /// <summary>So many seconds after each other flights set out that begin together: each is seen and counted by itself.</summary>
    [FromTemplate] private float _gap;
    private double _nextDeparture;

    private SceneObject _target = null!;
    private Action<Color>? _updateAlphaAction;
    private Action? _callback;
    private Color _initialColor;
    private Vector2 _initialMoveDirection;
    private Vector2 _initialScale;
    private Vector2 _goalPosition;
    private float _duration;
    private float _wait;
    private float _currentTime;
    private bool _isEnabled = true;
    private bool _shouldJudgeEnd;

    public FlyingObjectInfo()
    {
    }

    public FlyingObjectInfo(float speed, Curve xCurve, Curve yCurve, Curve scaleCurve, Curve alphaCurve, float variation)
    {
        _speed = speed;
        _xCurve = xCurve;
        _yCurve = yCurve;
        _scaleCurve = scaleCurve;
        _alphaCurve = alphaCurve;
        _variation = variation;
    }

    /// <summary>Without speed, or without ever turning to the goal, a flight would not land where it should.</summary>
    public bool CanArrive => _speed > 0f && _xCurve.Evaluate(1f) > 0f && _yCurve.Evaluate(1f) > 0f;

    /// <summary>A flight of its own, which waits for those that began just before it.</summary>
    public FlyingObjectInfo Clone() =>
        new(_speed, _xCurve, _yCurve, _scaleCurve, _alphaCurve, _variation) { _wait = JoinQueue() };

    /// <summary>Sets out from where the target is now.</summary>
    public void Init(SceneObject target, Vector2 goal, Action<Color>? updateAlphaAction, Color initialColor, Action? callback)
    {
        _target = target;
        _goalPosition = goal;
        _updateAlphaAction = updateAlphaAction;
        _initialColor = initialColor;
        _callback = callback;
        _initialScale = target.LocalScale;

        var way = goal - target.Position;
        var aside = new Vector2(Chance.Range(-_variation, _variation), Chance.Range(-_variation, _variation));
        _initialMoveDirection = (way + aside).ToDirection();
        _duration = way.Length() / _speed;
        _currentTime = -_wait;
        _shouldJudgeEnd = false;
        _isEnabled = true;
    }

    /// <summary>Flies on by one frame.</summary>
    public void Update()
    {
        if (!_isEnabled)
        {
            return;
        }

        _currentTime += Time.Delta;
        var time = _duration > 0f ? Math.Clamp(_currentTime / _duration, 0f, 1f) : 1f;
        _target.LocalScale = _initialScale * _scaleCurve.Evaluate(time);
        _updateAlphaAction?.Invoke(_initialColor.WithAlpha(_initialColor.A * _alphaCurve.Evaluate(time)));
        if (_currentTime < 0f)
        {
            return;
        }

        var turn = new Vector2(_xCurve.Evaluate(time), _yCurve.Evaluate(time));
        var position = _target.Position;
        var rest = _goalPosition - position;
        var heading = ((turn * rest) + ((Vector2.One - turn) * _initialMoveDirection)).ToDirection();
        _target.Position = position + (heading * _speed * Time.Delta);

        var (distance, newDistance) = (rest.Length(), Vector2.Distance(_target.Position, _goalPosition));
        if (_currentTime > LongestFlight * _duration)
        {
            Finish();
        }
        else if (!_shouldJudgeEnd)
        {
            _shouldJudgeEnd = turn.X > 0f && turn.Y > 0f && newDistance < distance;
        }
        else if (newDistance > distance)
        {
            // The last step went past the goal, by a lot in a slow frame.
            _target.Position = _goalPosition;
            Finish();
        }
    }

    public void Finish()
    {
        _target.LocalScale = _initialScale;
        _updateAlphaAction?.Invoke(_initialColor);
        var callback = _callback;
        _callback = null;
        _isEnabled = false;
        callback?.Invoke();
    }

    /// <summary>The longer the queue, the closer they follow.</summary>
    private float JoinQueue()
    {
        var wait = Math.Clamp((float)(_nextDeparture - Time.Now), 0f, LongestWait);
        _nextDeparture = Time.Now + wait + (_gap * (1f - (wait / LongestWait)));
        return wait;
    }
}
