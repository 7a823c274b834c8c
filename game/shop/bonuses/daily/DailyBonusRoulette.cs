namespace Brindlecourt;

/// <summary>
/// A wheel that turns, and on request runs out along a fixed curve. It waits for the step from which that curve ends on the
/// target, and so moves in steps of a fixed length, however many fall into a frame: the real stop must repeat the tried one.
/// </summary>
public sealed class DailyBonusRoulette : Behaviour
{
    public const int VIRTUAL_FRAME_RATE = 60;
    public const float SLOW_DOWN_DURATION = 1f;

    private const float StepSeconds = 1f / VIRTUAL_FRAME_RATE;

    [FromTemplate] private float _angularSpeed;
    [FromTemplate] private Curve _pinCurve = null!;
    [FromTemplate] private float _stopDuration = 4f;

    private float _currentAngle;
    private float _stopTargetAngle;
    private float _stopTargetAngleTolerance = 10f;
    private Action? _onFinished;

    // The speed of each step to come; none while the wheel stands.
    private IEnumerator<float>? _speeds;

    // How far the steps are ahead of the clock.
    private float _leadSeconds;

    public bool IsStarted => _speeds is not null && !IsStopping;

    /// <summary>Stays true when the wheel stands: it stops only once.</summary>
    public bool IsStopping { get; private set; }

    /// <summary>From 0 up to 360, against the clock.</summary>
    public float RouletteAngle => _currentAngle;

    /// <summary>Any faster, and a step could pass over all angles from which the stop would fit.</summary>
    public float MAX_BASE_SPEED => ((_stopTargetAngleTolerance * 0.5f) - 1f) * VIRTUAL_FRAME_RATE;

    protected override void OnUpdate()
    {
        if (_speeds is not { } speeds)
        {
            return;
        }

        for (_leadSeconds -= Time.Delta; _leadSeconds < 0f; _leadSeconds += StepSeconds)
        {
            if (!speeds.MoveNext())
            {
                _speeds = null;
                Object.LocalAngle = _currentAngle;
                _onFinished?.Invoke();
                return;
            }

            _currentAngle = Advance(_currentAngle, speeds.Current);
        }

        // Drawn between two steps, or it would judder on a fast screen.
        Object.LocalAngle = _currentAngle - (speeds.Current * _leadSeconds);
    }

    public void StartRoulette()
    {
        if (!IsStarted && !IsStopping)
        {
            _speeds = Turn();
        }
    }

    public void StopRoulette(float targetAngle, float toleranceAngle, Action? onFinished)
    {
        if (IsStopping)
        {
            return;
        }

        (_stopTargetAngle, _stopTargetAngleTolerance) = (NormalizeAngle(targetAngle), toleranceAngle);
        IsStopping = true;
        _onFinished = onFinished;
        _speeds = StopToTarget();
    }

    public void UpdateAngle(float angle) => Object.LocalAngle = _currentAngle = NormalizeAngle(angle);

    /// <summary>Whether a stop that begins at this angle ends near the target. 359 is not near 0.</summary>
    public bool SimulateToStop(float initialAngle, float targetAngle, float baseSpeed, float tolerance)
    {
        var angle = initialAngle;
        for (var t = 0f; t < _stopDuration; t += StepSeconds)
        {
            angle = Advance(angle, StopSpeedAt(t, baseSpeed));
        }

        return MathF.Abs(angle - targetAngle) < tolerance;
    }

    private static float NormalizeAngle(float angle)
    {
        while (angle < 0f)
        {
            angle += 360f;
        }

        return angle % 360f;
    }

    private static float Advance(float angle, float angularSpeed) => NormalizeAngle(angle + (angularSpeed * StepSeconds));

    private float StopSpeedAt(float t, float baseSpeed) => baseSpeed * _pinCurve.Evaluate(t / _stopDuration);

    private IEnumerator<float> Turn()
    {
        while (true)
        {
            yield return _angularSpeed;
        }
    }

    private IEnumerator<float> StopToTarget()
    {
        var baseSpeed = Math.Min(_angularSpeed, MAX_BASE_SPEED);
        for (var t = 0f; baseSpeed < _angularSpeed && t < SLOW_DOWN_DURATION; t += StepSeconds)
        {
            yield return float.Lerp(_angularSpeed, baseSpeed, t / SLOW_DOWN_DURATION);
        }

        while (!SimulateToStop(_currentAngle, _stopTargetAngle, baseSpeed, _stopTargetAngleTolerance))
        {
            yield return baseSpeed;
        }

        for (var t = 0f; t < _stopDuration; t += StepSeconds)
        {
            yield return StopSpeedAt(t, baseSpeed);
        }
    }
}
