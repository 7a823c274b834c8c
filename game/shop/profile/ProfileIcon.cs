namespace Brindlecourt;

/// <summary>A player's portrait, in a gold frame while they hold the gold ticket.</summary>
public sealed class ProfileIcon : Behaviour
{
    [FromTemplate] private Image _icon = null!;
    [FromTemplate] private SceneObject _goldFrame = null!;

    public void UpdateIcon(Sprite sprite) => _icon.Sprite = sprite;

    public void UpdateGoldFrame(bool active) => _goldFrame.SetActive(active);
}
