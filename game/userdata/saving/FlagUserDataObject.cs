/*
 * Keeps one bool under a save key; ChangeState turns round what Value holds.
 */
namespace Brindlecourt;

public class FlagUserDataObject(string saveKey, bool defaultValue) : UserDataObject<bool>(saveKey, defaultValue)
{
    public bool IsEnabled() => Value;

    public void SetState(bool isEnabled) => Update(isEnabled);

    public void ChangeState() => Update(!Value);
}
