using System.Globalization;

namespace Brindlecourt.Players;

/// <summary>What follows a command: pairs such as "--seed 3".</summary>
internal sealed class Options
{
    private readonly Dictionary<string, string> _unread = [];

    public Options(string[] words)
    {
        foreach (var pair in words.Chunk(2))
        {
            if (pair is not [['-', '-', .. var name], var value] || !_unread.TryAdd(name, value))
            {
                throw new UsageException($"'{string.Join(' ', pair)}' is no option with a value, or stands twice.");
            }
        }
    }

    public T Take<T>(string name, T usual)
        where T : IParsable<T> => !_unread.Remove(name, out var text) ? usual
        : T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value
        : throw new UsageException($"--{name} cannot be '{text}'.");

    /// <summary>Call it when all that the command knows is taken.</summary>
    public void RefuseTheRest()
    {
        if (_unread.Count > 0)
        {
            throw new UsageException($"There is no option --{_unread.Keys.First()}.");
        }
    }
}

internal sealed class UsageException(string message) : Exception(message);
