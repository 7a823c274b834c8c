/*
 * Splits the turn into one interval for each slice and compares the interval of the current angle
 * with that of the last call. A change plays the sound and raises Ticked. InitializeAngles must
 * come first, as it sets the bounds.
 */
namespace Brindlecourt;

/// <summary>Ticks whenever the next slice comes under the pointer.</summary>
public sealed class DailyBonusRouletteSound : Behaviour
{
    [FromTemplate] private AssetReference _audio = null!;

    private readonly List<float> _triggerAngles = [];
    private int _currentAngleIndex;

    public event Action? Ticked;

    public void InitializeAngles(float angleOffset, int totalCell)
    {
        _triggerAngles.Clear();
        _currentAngleIndex = 0;
        for (var i = 0; i < totalCell; i++)
        {
            // Bounds may pass 360: with offset 90 and 8 cells they run from 67.5 to 382.5.
            var angle = angleOffset + (360f / totalCell * (i - 0.5f));
            _triggerAngles.Add(angle < 0f ? angle + 360f : angle);
        }
    }

    public void UpdateAngle(float currentAngle, bool isMute)
    {
        var index = FindAngleIndex(currentAngle);
        if (!isMute && index != _currentAngleIndex)
        {
            SEManager.Instance.PlayWithCache(_audio);
            Ticked?.Invoke();
        }

        // Kept up to date while muted too, so that unmuting brings no late tick.
        _currentAngleIndex = index;
    }

    /// <summary>
    /// With those 8 bounds, 10 is found as 370 in interval 6, while 30 fits nowhere and so belongs
    /// to the last, 7.
    /// </summary>
    public int FindAngleIndex(float angle) => FindInterval(angle) ?? FindInterval(angle + 360f) ?? Math.Max(_triggerAngles.Count - 1, 0);

    public void ClearSoundCache() => SEManager.Instance.ClearSpecificCache(_audio);

    private int? FindInterval(float angle)
    {
        for (var i = 0; i < _triggerAngles.Count - 1; i++)
        {
            if (_triggerAngles[i] <= angle && angle < _triggerAngles[i + 1])
            {
                return i;
            }
        }

        return null;
    }
}
