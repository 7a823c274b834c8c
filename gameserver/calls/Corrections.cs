namespace Brindlecourt.Server;

/// <summary>Saved values that the operator puts right for one player. Each is handed out until the game says that it is done.</summary>
internal static class Corrections
{
    public static ApiSchema.GetModifiers.Response List(Call call)
    {
        var id = call.RequirePlayer();
        var done = call.Database.List("SELECT id FROM corrections WHERE player = ?1 AND is_done", static row => row.GetInt32(0), id);
        var open = call.Orders.For(id).Modifiers.FindAll(correction => !done.Contains(correction.Id));

        // The game answers with keys only. One that the operator adds under the same key meanwhile must stay open.
        call.Database.Execute("DELETE FROM corrections WHERE player = ?1 AND NOT is_done", id);
        foreach (var correction in open)
        {
            call.Database.Execute("INSERT INTO corrections (player, id, data_key) VALUES (?1, ?2, ?3)", id, correction.Id, correction.DataKey);
        }

        return new()
        {
            modifiers = open.ConvertAll(static correction =>
                new ApiSchema.Definition.ModifierData { data_key = correction.DataKey, value = correction.Value }),
        };
    }

    public static void MarkDone(Call call)
    {
        var id = call.RequirePlayer();
        foreach (var key in call.Read<ApiSchema.UpdateModifiers.Request>().data_keys ?? [])
        {
            call.Database.Execute("UPDATE corrections SET is_done = 1 WHERE player = ?1 AND data_key = ?2", id, key);
        }
    }
}
