/*
 * Ties each call of the game server to its HTTP method and path, and names the headers that go
 * with the protocol. ApiRegistry is the table to look up: an ApiType leads to an Api value, whose
 * path is appended to BasePath. A new call needs both a member of ApiType and an entry in the
 * table.
 */
namespace Brindlecourt;

/// <summary>One call of the game server.</summary>
/// <param name="path">Below <see cref="BasePath"/>.</param>
public readonly record struct Api(Api.Method method, string path)
{
    /// <summary>
    /// Ends with a slash while the paths begin without one, so plain joining works: "users/login"
    /// becomes "/api/v1/users/login". Keep both halves that way.
    /// </summary>
    public const string BasePath = "/api/v1/";

    /// <summary>
    /// HTTP compares header names without regard to case. As constants, these are copied into
    /// assemblies that use them, so those must be rebuilt after a change.
    /// </summary>
    public const string SignatureHeader = "X-QUENWICK";
    public const string OsHeader = "X-QUENWICK-OS";
    public const string AppVersionHeader = "X-QUENWICK-APP-VERSION";
    public const string NowHeader = "X-QUENWICK-NOW";
    public const string ForceUpdateHeader = "X-QUENWICK-FORCE-UPDATE";

    /// <summary>
    /// The members are spelt like the HTTP verbs, so their names can serve as the verb's text. GET
    /// is 0 and thus also the method of a default Api, whose path is null.
    /// </summary>
    public enum Method
    {
        GET = 0,
        POST = 1,
    }

    /// <summary>
    /// Numbered from 0 by position, so a member put in the middle shifts the numbers after it. The
    /// registry goes by member and does not depend on them.
    /// </summary>
    public enum ApiType
    {
        Register,
        Login,
        FetchUpdate,
        UpdateUserName,
        UpdateProfileIcon,
        Backup,
        Restore,
        CreateMigrationCode,
        DeleteMigrationCode,
        AssetBundle,
        JoinEventRanking,
        UpdateEventRanking,
        GetEventRanking,
        JoinExtraRanking,
        UpdateExtraRanking,
        GetExtraRanking,
        VerifyPurchaseIos,
        VerifyPurchaseAndroid,
        PurchaseIos,
        PurchaseAndroid,
        GetNotice,
        GetPresent,
        HealthCheck,
        GetModifier,
        UpdateModifier,
        GetExtraRankingWinner,
        GetExtraRankingWinCount,
        DeleteUser,
    }

    /// <summary>
    /// Holds an entry for all members of ApiType; looking up one without an entry would throw. A
    /// key written twice would raise no error here: the later entry would silently replace the
    /// earlier one.
    /// </summary>
    public static IReadOnlyDictionary<ApiType, Api> ApiRegistry { get; } = new Dictionary<ApiType, Api>
    {
        [ApiType.Register] = new(Method.POST, "users"),
        [ApiType.Login] = new(Method.POST, "users/login"),
        [ApiType.FetchUpdate] = new(Method.GET, "fetch_update"),
        [ApiType.UpdateUserName] = new(Method.POST, "users/name"),
        [ApiType.UpdateProfileIcon] = new(Method.POST, "users/profile_icon"),
        [ApiType.Backup] = new(Method.POST, "backup"),
        [ApiType.Restore] = new(Method.POST, "restore"),
        [ApiType.CreateMigrationCode] = new(Method.POST, "migration"),
        [ApiType.DeleteMigrationCode] = new(Method.POST, "migration/delete"),
        [ApiType.AssetBundle] = new(Method.GET, "asset_bundle"),
        [ApiType.JoinEventRanking] = new(Method.POST, "event_ranking/new"),
        [ApiType.UpdateEventRanking] = new(Method.POST, "event_ranking/update"),
        [ApiType.GetEventRanking] = new(Method.GET, "event_ranking"),
        [ApiType.JoinExtraRanking] = new(Method.POST, "extra_ranking/new"),
        [ApiType.UpdateExtraRanking] = new(Method.POST, "extra_ranking/update"),
        [ApiType.GetExtraRanking] = new(Method.GET, "extra_ranking"),
        [ApiType.VerifyPurchaseIos] = new(Method.POST, "purchase/verify/ios"),
        [ApiType.VerifyPurchaseAndroid] = new(Method.POST, "purchase/verify/android"),
        [ApiType.PurchaseIos] = new(Method.POST, "purchase/ios"),
        [ApiType.PurchaseAndroid] = new(Method.POST, "purchase/android"),
        [ApiType.GetNotice] = new(Method.GET, "notice"),
        [ApiType.GetPresent] = new(Method.GET, "presents"),
        [ApiType.HealthCheck] = new(Method.GET, "health_check"),
        [ApiType.GetModifier] = new(Method.GET, "modifiers"),
        [ApiType.UpdateModifier] = new(Method.POST, "modifiers/update"),
        [ApiType.GetExtraRankingWinner] = new(Method.GET, "extra_ranking_winners"),
        [ApiType.GetExtraRankingWinCount] = new(Method.GET, "extra_ranking_win_counts"),
        [ApiType.DeleteUser] = new(Method.POST, "users/delete"),
    };
}
