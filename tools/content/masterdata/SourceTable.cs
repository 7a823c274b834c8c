using System.Text.Json.Serialization.Metadata;

namespace Brindlecourt.Content;

/// <summary>A table as people write it.</summary>
internal sealed class SourceTable(string file, Type type)
{
    private readonly JsonTypeInfo _rowType = JsonResolver.Options.GetTypeInfo(type.BaseType!.GenericTypeArguments[0]);

    public string File { get; } = file;

    public string Name { get; } = Path.GetFileNameWithoutExtension(file);

    public Type Type { get; } = type;

    public bool IsLocalized { get; } = type.IsAssignableTo(typeof(ILocalizedMasterData));

    public List<SourceRow> Rows { get; } = [];

    public IEnumerable<JsonPropertyInfo> Members => _rowType.Properties.Where(member => member.Set is not null);

    /// <summary>An empty row for each language that needs one of its own.</summary>
    public IReadOnlyList<IMasterDataKey> CreateRow() =>
        [.. Enumerable.Range(0, IsLocalized ? Language.All.Length : 1).Select(_ => (IMasterDataKey)_rowType.CreateObject!())];
}
