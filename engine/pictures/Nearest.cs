namespace Brindlecourt.Engine;

/// <summary>Finds what somebody probably meant by a name that does not exist.</summary>
public static class Nearest
{
    /// <summary>A sentence for an error message that names up to three likely ones.</summary>
    public static string Advise(string name, IEnumerable<string> known)
    {
        var nearest = known.OrderBy(other => Distance(name, other)).ThenBy(other => other, StringComparer.Ordinal).Take(3).ToList();
        return nearest.Count == 0 ? "None are known." : $"Nearest: {string.Join(", ", nearest)}.";
    }

    /// <summary>How many letters to add, drop or replace to get from one text to the other.</summary>
    private static int Distance(string a, string b)
    {
        var above = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 0; i < a.Length; i++)
        {
            var diagonal = above[0]++;
            for (var j = 0; j < b.Length; j++)
            {
                var cost = Math.Min(Math.Min(above[j], above[j + 1]) + 1, diagonal + (a[i] == b[j] ? 0 : 1));
                (diagonal, above[j + 1]) = (above[j + 1], cost);
            }
        }

        return above[^1];
    }
}
