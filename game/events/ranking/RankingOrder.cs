namespace Brindlecourt;

/// <summary>The order of every list of players, which the server leaves to the game.</summary>
public static class RankingOrder
{
    /// <summary>Higher scores first; among equals the player, then the higher id. Equals share their order: 1, 2, 2, 4.</summary>
    public static List<(T Entry, int Order)> Sort<T>(IEnumerable<T>? entries, Func<T, int> score, Func<T, int> userId, int selfUserId)
    {
        var sorted = new List<(T Entry, int Order)>();
        foreach (var entry in (entries ?? []).OrderByDescending(score).ThenBy(entry => userId(entry) != selfUserId).ThenByDescending(userId))
        {
            sorted.Add((entry, sorted is [.., var above] && score(above.Entry) == score(entry) ? above.Order : sorted.Count + 1));
        }

        return sorted;
    }
}
