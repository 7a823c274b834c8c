using System.Collections;

namespace Brindlecourt;

/// <summary>
/// A wheel that turns, and on request runs out along a fixed curve. It waits for the frame from which that curve ends on the
/// target, and so counts frames in place of seconds: the real stop must repeat the tried one step for step.
/// </summary>
public sealed class DailyBonusRoulette : Behaviour
{
    public const int VIRTUAL_FRAME_RATE = 60;
    public const float SLOW_DOWN_DURATION = 1f;

    private const float FrameSeconds = 1f / VIRTUAL_FRAME_RATE;

    [FromTemplate] private float _angularSpeed;
    [FromTemplate] private Curve _pinCurve = null!;
    [FromTemplate] private float _stopDuration = 4f;

    private float _currentAngle;
    private float _stopTargetAngle;
    private float _stopTargetAngleTolerance = 10f;
    private Routine? _turnRoutine;

    public bool IsStarted => _turnRoutine is not null;

    /// <summary>Stays true when the wheel stands: it stops only once.</summary>
    public bool IsStopping { get; private set; }

    /// <summary>From 0 up to 360, against the clock.</summary>
    public float RouletteAngle => _currentAngle;

    /// <summary>Any faster, and a frame could step over all angles from which the stop would fit.</summary>
    public float MAX_BASE_SPEED => ((_stopTargetAngleTolerance * 0.5f) - 1f) * VIRTUAL_FRAME_RATE;

    public void StartRoulette()
    {
        if (!IsStarted && !IsStopping)
        {
            _turnRoutine = StartRoutine(Turn());
        }
    }

    public void StopRoulette(float targetAngle, float toleranceAngle, Action? onFinished)
    {
        if (IsStopping)
        {
            return;
        }

        (_stopTargetAngle, _stopTargetAngleTolerance) = (NormalizeAngle(targetAngle), toleranceAngle);
        _turnRoutine?.Stop();
        _turnRoutine = null;
        IsStopping = true;
        StartRoutine(StopToTarget(onFinished));
    }

    public void UpdateAngle(float angle) => Object.LocalAngle = _currentAngle = NormalizeAngle(angle);

    /// <summary>Whether a stop that begins at this angle ends near the target. 359 is not near 0.</summary>
    public bool SimulateToStop(float initialAngle, float targetAngle, float baseSpeed, float tolerance)
    {
        var angle = initialAngle;
        for (var t = 0f; t < _stopDuration; t += FrameSeconds)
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

    private static float Advance(float angle, float angularSpeed) => NormalizeAngle(angle + (angularSpeed * FrameSeconds));

    private float StopSpeedAt(float t, float baseSpeed) => baseSpeed * _pinCurve.Evaluate(t / _stopDuration);

    private void RotateAngle(float angularSpeed) => UpdateAngle(Advance(_currentAngle, angularSpeed));

    private IEnumerator Turn()
    {
        while (true)
        {
            RotateAngle(_angularSpeed);
            yield return null;
        }
    }

    private IEnumerator StopToTarget(Action? onFinished)
    {
        var baseSpeed = Math.Min(_angularSpeed, MAX_BASE_SPEED);
        for (var t = 0f; baseSpeed < _angularSpeed && t < SLOW_DOWN_DURATION; t += FrameSeconds)
        {
            RotateAngle(float.Lerp(_angularSpeed, baseSpeed, t / SLOW_DOWN_DURATION));
            yield return null;
        }

        while (!SimulateToStop(_currentAngle, _stopTargetAngle, baseSpeed, _stopTargetAngleTolerance))
        {
            RotateAngle(baseSpeed);
            yield return null;
        }

        for (var t = 0f; t < _stopDuration; t += FrameSeconds)
        {
            RotateAngle(StopSpeedAt(t, baseSpeed));
            yield return null;
        }

        onFinished?.Invoke();
    }
}
