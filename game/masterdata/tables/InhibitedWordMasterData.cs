using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>Words that no player may write.</summary>
public sealed class InhibitedWordMasterData : MasterData<InhibitedWordMasterInfo>
{
    /// <returns>Whether the text may be used in that place.</returns>
    public bool ValidateWord(string inputWord, InhibitedWordMasterInfo.InhibitedCondition condition)
    {
        var input = inputWord.ToLowerInvariant();
        return !InfoList.Any(info => (info.Condition & condition) != 0 && input.Contains(info.Word, StringComparison.Ordinal));
    }
}

/// <summary>Lower-case letters that are found anywhere inside a text.</summary>
public sealed class InhibitedWordMasterInfo : IMasterDataKey
{
    [JsonPropertyName("word")] public string Word { get; init; } = "";
    [JsonPropertyName("condition")] public InhibitedCondition Condition { get; init; } = InhibitedCondition.All;

    public string Key => Word;

    /// <summary>Where a word is forbidden.</summary>
    [Flags]
    public enum InhibitedCondition
    {
        None = 0,
        NameInput = 1,
        Bbs = 2,
        All = -1,
    }
}
