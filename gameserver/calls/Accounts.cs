/*
 * Creates, checks, changes and removes rows of the players table, which hold a hash in place of
 * the password. Register hands out an id and password, and Login checks them and sets the cookie.
 * LoginCookie signs the hash that FindPasswordHash returns, so a cookie stops matching once the
 * row is gone. Delete records the id in deleted_players, which Register and Login consult before
 * they create a row.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Brindlecourt.Server;

/// <summary>Players come, log in, say who they are, and go.</summary>
internal static class Accounts
{
    /// <summary>
    /// Secrets.MakePseudonym starts at 1,000,000,000, just above HighestId, so an id and a
    /// pseudonym cannot be the same number. Keep the ranges apart when changing either.
    /// </summary>
    private const int LowestId = 100_000_000;
    private const int HighestId = 999_999_999;
    /// <summary>
    /// Register makes passwords of this length and CouldBeOurs demands it, so a change stops older
    /// passwords from bringing a lost player back.
    /// </summary>
    private const int PasswordLength = 32;
    private const int LongestName = 32;

    public static ApiSchema.Register.Response Register(Call call)
    {
        call.Read<ApiSchema.Register.Request>();
        int id;
        do
        {
            // The upper bound is exclusive, hence the + 1. An id that is taken or was deleted is
            // drawn again.
            id = call.Settings.DrawUserId(LowestId, HighestId + 1);
        }
        while (IsDeleted(call.Database, id) || FindPasswordHash(call.Database, id) is not null);

        var password = RandomNumberGenerator.GetHexString(PasswordLength, lowercase: true);
        Create(call.Database, id, password);
        return new() { user_id = id, password = password, inquiry_user_code = id.ToString(CultureInfo.InvariantCulture) };
    }

    public static ApiSchema.Login.Response Login(Call call)
    {
        var request = call.Read<ApiSchema.Login.Request>();
        var (id, password) = (request.user_id, request.password ?? "");
        // This has to come before the hash is looked up: a deleted player has no row, and would
        // otherwise be created anew below.
        if (IsDeleted(call.Database, id))
        {
            throw ApiFailure.DeletedPlayer;
        }

        var knownHash = FindPasswordHash(call.Database, id);
        // An unknown id with a well-formed password becomes a new row. An unknown id such as 42,
        // outside the range, goes on to AreEqual, which is false for a null hash, and so ends as a
        // wrong password.
        if (knownHash is null && CouldBeOurs(id, password))
        {
            // So a save survives the loss of the server's data, and can change to another server.
            Create(call.Database, id, password);
        }
        else if (!Secrets.AreEqual(Secrets.Hash(password), knownHash))
        {
            throw ApiFailure.WrongPassword;
        }

        LoginCookie.Set(call, id);
        var versions = call.Content.ReadVersions();
        // Orders that do not mention the shop give null, which counts as open.
        var shopClosed = call.Orders.IapMaintenance == true ? 1 : 0;
        return new()
        {
            user_id = id,
            master_data_version = versions.master_data_version,
            resource_catalog = versions.resource_catalog,
            puzzle_catalog = versions.puzzle_catalog,
            banned_types = call.Orders.For(id).BannedTypes,
            iap_maintenance = new() { ios = shopClosed, android = shopClosed },
        };
    }

    public static void UpdateName(Call call)
    {
        var request = call.Read<ApiSchema.UpdateUserName.Request>();
        KeepName(call.Database, call.RequirePlayer(request.user_id), request.name);
    }

    public static void UpdateIcon(Call call)
    {
        var request = call.Read<ApiSchema.UpdateProfileIcon.Request>();
        KeepIcon(call.Database, call.RequirePlayer(request.user_id), request.profile_icon, request.gold_frame_finished_at);
    }

    /// <summary>All of the player goes with their row. Only the id stays, so that no login can make them again.</summary>
    public static void Delete(Call call)
    {
        var request = call.Read<ApiSchema.DeleteUser.Request>();
        // An id without a row ends in a normal return, not a failure, so the game may repeat a
        // deletion that already succeeded.
        if (FindPasswordHash(call.Database, request.user_id) is not { } knownHash)
        {
            if (!call.Settings.IsShared)
            {
                // This very call may have found the players' database damaged, and set it aside with the player in it.
                call.Database.DeleteDamaged();
            }

            return;
        }

        // Deletion asks for the password itself; the login cookie is not consulted.
        if (!Secrets.AreEqual(Secrets.Hash(request.password ?? ""), knownHash))
        {
            throw ApiFailure.WrongPassword;
        }

        // Comes after the password check, so a wrong password leaves both the damaged database and
        // the row untouched.
        call.Database.DeleteDamaged();
        call.Database.Execute("DELETE FROM players WHERE id = ?1; INSERT INTO deleted_players VALUES (?1)", request.user_id);
    }

    public static string? FindPasswordHash(Database database, int id) =>
        database.FindText("SELECT password_hash FROM players WHERE id = ?1", id);

    public static void KeepName(Database database, int id, string? name)
    {
        // Counts runes, not chars, so an emoji made of two chars counts once and is never cut in
        // half. Filtering comes before Take, so dropped characters do not use up the 32.
        var kept = (name ?? "").EnumerateRunes().Where(static letter => !BreaksLines(letter)).Take(LongestName);
        database.Execute("UPDATE players SET name = ?2 WHERE id = ?1", id, string.Concat(kept));
    }

    public static void KeepIcon(Database database, int id, int icon, int frameUntil) =>
        database.Execute("UPDATE players SET icon = ?2, frame_until = ?3 WHERE id = ?1", id, icon, frameUntil);

    /// <summary>
    /// Control covers tabs as well as carriage returns and line feeds; the other two are U+2028 and
    /// U+2029.
    /// </summary>
    private static bool BreaksLines(Rune letter) =>
        Rune.GetUnicodeCategory(letter) is UnicodeCategory.Control or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator;

    private static bool IsDeleted(Database database, int id) => database.Has("SELECT 1 FROM deleted_players WHERE id = ?1", id);

    /// <summary>
    /// Tests the form only, which is what Register hands out: nine digits, and 32 hex digits. It
    /// says nothing of whether the player ever existed.
    /// </summary>
    private static bool CouldBeOurs(int id, string password) =>
        id is >= LowestId and <= HighestId && password.Length == PasswordLength && password.All(char.IsAsciiHexDigit);

    /// <summary>
    /// Callers must first have found that the id has no row and is not deleted.
    /// </summary>
    private static void Create(Database database, int id, string password) =>
        database.Execute("INSERT INTO players (id, password_hash) VALUES (?1, ?2)", id, Secrets.Hash(password));
}
