/*
 * Gives access to the saved state of the live events, one accessor per event type. The properties
 * hold nothing themselves: each read asks GetOrLoad for the accessor of that type, so callers
 * should go through them instead of keeping a reference.
 */
namespace Brindlecourt;

/// <summary>What is kept of the live events.</summary>
public static partial class UserDataAccessorManager
{
    public static ContinuousClearEventDataAccessor ContinuousClearEventDataAccessor =>
        GetOrLoad<ContinuousClearEventDataAccessor>();
    public static UserBalloonEventDataAccessor BalloonEventDataAccessor => GetOrLoad<UserBalloonEventDataAccessor>();
    public static RankingEventDataAccessor RankingEventDataAccessor => GetOrLoad<RankingEventDataAccessor>();
    public static ExtraRankingDataAccessor ExtraRankingDataAccessor => GetOrLoad<ExtraRankingDataAccessor>();
    public static UserQuotaEventDataAccessor QuotaEventDataAccessor => GetOrLoad<UserQuotaEventDataAccessor>();
    public static UserSeasonEventDataAccessor SeasonEventDataAccessor => GetOrLoad<UserSeasonEventDataAccessor>();
}
