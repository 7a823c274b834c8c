namespace Brindlecourt;

/// <summary>The pictures by which players know each other.</summary>
public sealed class ProfileIconProvider : Behaviour
{
    [FromTemplate] private Sprite _defaultIcon = null!;

    public static ProfileIconProvider Instance => Templates.Load<ProfileIconProvider>("Prefab/Common/ProfileIconProvider");

    /// <param name="profileIconName">The item key of the icon; an unknown one gives the default icon.</param>
    public Sprite GetProfileIcon(string profileIconName)
    {
        var key = "profile/" + profileIconName.ToLowerInvariant();
        return Pictures.Has(key) ? Pictures.Get(key) : _defaultIcon;
    }

    /// <param name="profileIconId">As the rankings name it; an unknown one gives the default icon.</param>
    public Sprite GetProfileIcon(int profileIconId) =>
        MasterDataAccessor.ProfileIconMasterData.GetInfoByIconId(profileIconId) is { } icon ? GetProfileIcon(icon.ItemKey) : _defaultIcon;
}
