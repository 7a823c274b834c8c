/*
 * Turns one JSON file into a SourceTable, reporting faults by line instead of throwing for them.
 * Read picks the row type by the file's name, ReadRows walks the array, ReadRow the members of an
 * object, and SetMember puts each value into the row of each language through ReadValue. One
 * forward-only reader is passed by reference through these steps, so each must leave it on the
 * last token it used. Faulty members are skipped and the rest is still read, so a returned table
 * may have gaps that only Problems tells of.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Brindlecourt.Content;

/// <summary>
/// Reads a table that people wrote: times as dates, codes by their names, and in localised tables the texts of all languages
/// side by side. What it cannot read is a problem of the line where it stands.
/// </summary>
internal sealed class TableReader
{
    /// <summary>
    /// Enums are read by name only. A number such as 1 is refused.
    /// </summary>
    private static readonly JsonSerializerOptions Options = new(JsonResolver.Options)
    {
        Converters = { new JsonStringEnumConverter(namingPolicy: null, allowIntegerValues: false) },
    };

    /// <summary>
    /// A file's name without its extension must equal one of these type names, case included.
    /// </summary>
    private static readonly Dictionary<string, Type> TableTypes = typeof(MasterDataAccessor).Assembly.GetTypes()
        .Where(type => type.IsAssignableTo(typeof(IMasterDataLoader)) && !type.IsAbstract && type != typeof(StoryBodyMasterData))
        .ToDictionary(type => type.Name);

    private static readonly string[] TimeFormats = ["yyyy-MM-dd", "yyyy-MM-dd HH:mm"];

    /// <summary>
    /// Skipped comments never show up as tokens, so the loops below need not expect them.
    /// </summary>
    private static readonly JsonReaderOptions ReaderOptions =
        new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly SourceTable _table;
    private readonly byte[] _text;
    private readonly Problems _problems;

    private TableReader(SourceTable table, Problems problems)
    {
        _table = table;
        _text = File.ReadAllBytes(table.File);
        _problems = problems;
    }

    /// <returns>Null for a file that is no table.</returns>
    public static SourceTable? Read(string file, Problems problems)
    {
        if (!TableTypes.TryGetValue(Path.GetFileNameWithoutExtension(file), out var type))
        {
            var known = string.Join(", ", TableTypes.Keys.Order(StringComparer.Ordinal));
            problems.Add(file, 1, $"The game has no such table. It has {known}.");
            return null;
        }

        var table = new SourceTable(file, type);
        new TableReader(table, problems).ReadRows();
        return table;
    }

    private void ReadRows()
    {
        var reader = new Utf8JsonReader(_text, ReaderOptions);
        try
        {
            reader.Read();
            var isArray = reader.TokenType == JsonTokenType.StartArray;
            // Reading stops at the first element that is no object, and the token it stops at then
            // tells a proper end from a fault. Rows read by then stay in the table.
            while (isArray && reader.Read() && reader.TokenType == JsonTokenType.StartObject)
            {
                _table.Rows.Add(ReadRow(ref reader));
            }

            if (reader.TokenType != JsonTokenType.EndArray)
            {
                Report(Line(reader), "A table is an array of rows, and a row is an object: [ { ... }, { ... } ].");
            }
        }
        catch (JsonException exception)
        {
            // The exception counts lines from 0. Its message ends with the position, which is cut
            // off because the report has its own.
            Report((int)(exception.LineNumber ?? 0) + 1, $"This is no JSON. {exception.Message.Split(" LineNumber:")[0]}");
        }
    }

    private SourceRow ReadRow(ref Utf8JsonReader reader)
    {
        var lines = new Dictionary<string, int>();
        // The row gets the dictionary while it is empty and sees what the loop adds. The line must
        // be entered before SetMember runs, or LineOf would give the line of the row.
        var row = new SourceRow(Line(reader), lines, _table.CreateRow());
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var name = reader.GetString()!;
            var line = Line(reader);
            reader.Read();
            // Takes the whole value, however nested, and leaves the reader on its last token. So
            // an unknown or repeated member is skipped whole, and the loop goes on with the next
            // name.
            var value = JsonElement.ParseValue(ref reader);
            if (_table.Members.FirstOrDefault(member => member.Name == name) is not { } member)
            {
                var known = string.Join(", ", _table.Members.Select(other => other.Name));
                Report(line, $"'{name}' is unknown here. Known are {known}.");
            }
            else if (!lines.TryAdd(name, line))
            {
                Report(line, $"'{name}' stands twice in this row.");
            }
            else
            {
                SetMember(row, member, value);
            }
        }

        return row;
    }

    private void SetMember(SourceRow row, JsonPropertyInfo member, JsonElement value)
    {
        // A plain value is read again for each language, while an object in a localised table
        // gives each its own part. After a lacking language the loop goes on, to report the others
        // too. A value of the wrong kind ends it.
        for (var i = 0; i < row.ByLanguage.Count; i++)
        {
            var text = value;
            var isByLanguage = _table.IsLocalized && value.ValueKind == JsonValueKind.Object;
            if (isByLanguage && (!value.TryGetProperty(Language.All[i], out text) || text.GetRawText() is "\"\"" or "[]"))
            {
                Report(row.LineOf(member.Name), $"'{member.Name}' lacks the language \"{Language.All[i]}\".");
            }
            else if (ReadValue(member, text) is { } read)
            {
                member.Set!(row.ByLanguage[i], read);
            }
            else
            {
                Report(row.LineOf(member.Name), $"'{member.Name}' is {text.GetRawText()}. It must be {Describe(member)}.");
                return;
            }
        }
    }

    /// <returns>Null for a value of the wrong kind.</returns>
    private static object? ReadValue(JsonPropertyInfo member, JsonElement value)
    {
        if (IsTime(member))
        {
            // A time is taken as UTC and kept as seconds since 1970 in an int: "2026-04-01"
            // becomes 1775001600. Anything before 1970 or beyond int.MaxValue, in January 2038,
            // gives null.
            return value.ValueKind == JsonValueKind.String && DateTimeOffset.TryParseExact(
                value.GetString(), TimeFormats, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time)
                && time.ToUnixTimeSeconds() is >= 0 and <= int.MaxValue and var seconds ? (int)seconds : null;
        }

        try
        {
            var read = value.Deserialize(member.PropertyType, Options);
            // One null in a list refuses the whole list. A string passes as a list of characters,
            // none of them null.
            return read is IEnumerable list && list.Cast<object?>().Contains(null) ? null : read;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static bool IsTime(JsonPropertyInfo member) =>
        member.Name is "started_at" or "finished_at" or "registered_from" or "registered_to";

    private static string Describe(JsonPropertyInfo member)
    {
        var type = member.PropertyType;
        return IsTime(member) ? "a time before 2038, like \"2026-04-01\" or \"2026-04-01 05:00\""
            : type.IsEnum ? $"one of \"{string.Join("\", \"", Enum.GetNames(type))}\""
            : type == typeof(int) ? "a whole number"
            : type == typeof(bool) ? "true or false"
            : type == typeof(string) ? "a text"
            : type == typeof(IReadOnlyList<int>) ? "a list of whole numbers"
            : "a list of texts";
    }

    private void Report(int line, string advice) => _problems.Add(_table.File, line, advice);

    /// <summary>
    /// The reader starts at the first byte of _text, so the line breaks before the token, plus 1,
    /// give its line.
    /// </summary>
    private int Line(in Utf8JsonReader reader) => _text.AsSpan(0, (int)reader.TokenStartIndex).Count((byte)'\n') + 1;
}
