using System.Globalization;

namespace Brindlecourt;

/// <summary>
/// What stands between two brackets: [name=value,key=value]. Reading never fails, for the story must go on; what could not be
/// read is noted in <see cref="Mistakes"/>, where the packer looks. Of a key that is written twice the later one counts.
/// </summary>
public sealed class StoryCommandSource
{
    private readonly List<(string Key, string Value)> _parameters = [];
    private readonly HashSet<string> _readKeys = [];
    private readonly List<string> _mistakes = [];

    public StoryCommandSource(string commandName, string commandValue)
    {
        CommandName = commandName;
        if (commandValue != "")
        {
            AddParameter(commandName, commandValue);
        }
    }

    public string CommandName { get; }

    public IReadOnlyList<(string Key, string Value)> Parameters => _parameters;

    /// <summary>Complete once the command has been made.</summary>
    public IEnumerable<string> Mistakes => _parameters
        .Where(parameter => !_readKeys.Contains(parameter.Key))
        .Select(parameter => parameter.Key == CommandName
            ? $"[{CommandName}] takes no value."
            : $"[{CommandName}] has no parameter '{parameter.Key}'.")
        .Concat(_mistakes);

    public void AddParameter(string key, string value) => _parameters.Add((key, value));

    /// <summary>The parameters whose keys are accepted, in written order. Keys are in lower case.</summary>
    public IReadOnlyList<(string Key, string Value)> Read(Func<string, bool> accepts)
    {
        var found = _parameters.Where(parameter => accepts(parameter.Key.ToLowerInvariant())).ToList();
        _readKeys.UnionWith(found.Select(parameter => parameter.Key));
        return [.. found.Select(parameter => (parameter.Key.ToLowerInvariant(), parameter.Value))];
    }

    public IEnumerable<string> ReadAll(string key) => Read(written => written == key).Select(parameter => parameter.Value);

    public string ReadText(string key) => ReadAll(key).LastOrDefault("");

    /// <summary>An empty value does not count.</summary>
    public string ReadName(string key, string fallback = "") => ReadAll(key).LastOrDefault(value => value != "", fallback);

    /// <summary>What is no number is 0.</summary>
    public float ReadNumber(string key, float fallback) =>
        ReadAll(key).LastOrDefault() is { } value ? ToNumber(value) ?? 0f : fallback;

    /// <summary>What is not "true" is false.</summary>
    public bool ReadFlag(string key, bool fallback) =>
        ReadAll(key).LastOrDefault() is { } value ? IsFirstOf(value.Trim(), "true", "false") : fallback;

    public float? ToNumber(string value)
    {
        if (float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number))
        {
            return number;
        }

        NoteMistake(value, "a number");
        return null;
    }

    /// <summary>Decides between two words. Whatever is not the first one counts as the second.</summary>
    public bool IsFirstOf(string value, string first, string second)
    {
        var word = value.ToLowerInvariant();
        if (word != first && word != second)
        {
            NoteMistake(value, $"{first} or {second}");
        }

        return word == first;
    }

    public void NoteMistake(string value, string expected) => _mistakes.Add($"[{CommandName}] needs {expected}, not '{value}'.");
}
