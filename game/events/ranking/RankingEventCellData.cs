namespace Brindlecourt;

/// <summary>A player's row in a list.</summary>
/// <param name="Order">From 1; 0 for a player whom the list does not hold.</param>
public record RankingEventCellData(int Order, int Score, string PlayerName, int UserId, int ProfileIconId, bool IsGoldFrameActivated)
{
    public bool IsSelfData => UserId == UserDataAccessorManager.ProfileDataAccessor.UserId;

    /// <summary>The pinned row: name, icon and frame are the player's of this moment, which the server may not know yet.</summary>
    public static RankingEventCellData CreateForSelf(int order, int score)
    {
        var profile = UserDataAccessorManager.ProfileDataAccessor;
        var hasGoldFrame = UserDataAccessorManager.SeasonEventDataAccessor.IsGoldFrameActivated(ServerTime.UnixTimeNow);
        return new RankingEventCellData(order, score, profile.UserName, profile.UserId, profile.CurrentProfileIconId, hasGoldFrame);
    }
}
