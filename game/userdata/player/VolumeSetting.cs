namespace Brindlecourt;

/// <summary>How loud the music or the effects are, from 0 to 1.</summary>
public sealed class VolumeSetting(string saveKey, float defaultValue) : UserDataObject<float>(saveKey, defaultValue)
{
    private const float Tolerance = 1e-5f;

    public float GetVolume() => Value;

    public void ChangeVolume(float volume)
    {
        if (MathF.Abs(Value - volume) > Tolerance)
        {
            Update(Math.Clamp(volume, 0f, 1f));
        }
    }
}
