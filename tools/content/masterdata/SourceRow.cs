namespace Brindlecourt.Content;

/// <summary>A row of a table as people wrote it, read once for each language.</summary>
internal sealed record SourceRow(int Line, IReadOnlyDictionary<string, int> MemberLines, IReadOnlyList<IMasterDataKey> ByLanguage)
{
    /// <summary>All that the languages have in common.</summary>
    public IMasterDataKey Value => ByLanguage[0];

    public int LineOf(string member) => MemberLines.GetValueOrDefault(member, Line);
}
