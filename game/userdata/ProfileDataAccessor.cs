namespace Brindlecourt;

/// <summary>Who the player is to the game server, and what the game remembers about them.</summary>
public sealed class ProfileDataAccessor
{
    public const string USER_ID_IN_PLAYER_PREFERENCE = "__bcuid__";

    /// <summary>-1 before the registration.</summary>
    public int UserId { get; private set; } = -1;

    public void UpdateUserId(int userId, string password, string inquiryCode) => UserId = userId;

    /// <summary>All ids that were registered on this machine, with commas between them; "" before the first.</summary>
    public static string GetUserIdInPlayerPreference() => PlayerPreferences.Get(USER_ID_IN_PLAYER_PREFERENCE, "");

    public static void ResetUserIdInPlayerPreference() => PlayerPreferences.DeleteKey(USER_ID_IN_PLAYER_PREFERENCE);
}
