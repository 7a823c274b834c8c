using System.Security.Cryptography;

namespace Brindlecourt.Server;

/// <summary>Each player's latest backup, which the server never reads, and the code that brings it to another machine.</summary>
internal static class Backups
{
    private const int CodeLength = 12;

    /// <summary>Without those that look alike, such as O and 0.</summary>
    private const string CodeLetters = "ACDEFGHJKLMNPQRTUVWXY34679";

    public static void Keep(Call call)
    {
        var request = call.Read<ApiSchema.BackUp.Request>();
        var id = call.RequirePlayer(request.user_id);
        if (string.IsNullOrEmpty(request.data))
        {
            throw ApiFailure.Unreadable;
        }

        call.Database.Execute("INSERT OR REPLACE INTO backups VALUES (?1, ?2, ?3)", id, request.data, request.version);
    }

    public static ApiSchema.CreateMigrationCode.Response CreateCode(Call call)
    {
        var id = call.RequirePlayer(call.Read<ApiSchema.CreateMigrationCode.Request>().user_id);
        var code = RandomNumberGenerator.GetString(CodeLetters, CodeLength);
        call.Database.Execute("UPDATE players SET code_hash = ?2 WHERE id = ?1", id, Secrets.Hash(code));
        return new() { migration_code = code };
    }

    /// <summary>The code stays, for a second try: the game deletes it when the data are safe on its disk.</summary>
    public static ApiSchema.Restore.Response Restore(Call call)
    {
        var request = call.Read<ApiSchema.Restore.Request>();
        var id = request.user_id;
        var givenHash = Secrets.Hash((request.migration_code ?? "").ToUpperInvariant());
        if (!Secrets.AreEqual(givenHash, call.Database.FindText("SELECT code_hash FROM players WHERE id = ?1", id)))
        {
            throw ApiFailure.WrongMigrationCode;
        }

        var backup = call.Database.List(
            "SELECT data, version FROM backups WHERE player = ?1",
            row => new ApiSchema.Restore.Response { user_id = id, data = row.GetString(0), version = row.GetInt32(1) },
            id).FirstOrDefault() ?? throw ApiFailure.WrongMigrationCode;
        LoginCookie.Set(call, id);
        return backup;
    }

    public static void DeleteCode(Call call) => call.Database.Execute(
        "UPDATE players SET code_hash = NULL WHERE id = ?1", call.RequirePlayer(call.Read<ApiSchema.DeleteMigrationCode.Request>().user_id));
}
