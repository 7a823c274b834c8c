using System.Globalization;
using System.Runtime.InteropServices;
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>Every text that the player reads, by key, in the player's language.</summary>
public sealed class StringMasterData : MasterData<StringMasterInfo>, ILocalizedMasterData
{
    private const string UserNameMark = "[user_name]";
    private const int SecondsPerHour = 60 * 60;
    private const int SecondsPerDay = 24 * SecondsPerHour;
    private const int MostRemainTimes = 256;

    private readonly Dictionary<int, string?> _remainTimes = new(MostRemainTimes);

    public static string Get(string? textKey) => MasterDataAccessor.StringMasterData.GetWithKey(textKey);

    /// <summary>A text with its gaps filled. A downloaded one whose gaps do not fit is shown as it stands.</summary>
    public static string Format(string textKey, params ReadOnlySpan<object?> values)
    {
        var text = Get(textKey);
        try
        {
            return string.Format(CultureInfo.InvariantCulture, text, values);
        }
        catch (FormatException)
        {
            return text;
        }
    }

    /// <summary>The key of one of the eight texts that take turns, for a moment that the player meets again and again.</summary>
    /// <param name="turn">Any number. A stage of the balloon counts as -1.</param>
    public static string KeyInTurn(string firstPart, int turn) => $"{firstPart}{Math.Abs(turn % 8)}";

    /// <summary>A text that is missing shows its key.</summary>
    public string GetWithKey(string? textKey) => GetInfo(textKey)?.Value ?? textKey ?? "";

    public bool HasKey(string? textKey) => GetInfo(textKey) is not null;

    public static string ReplaceUserName(string text) => text.Replace(
        UserNameMark, TextInputUtility.ExtractDisplayableString(UserDataAccessorManager.ProfileDataAccessor.UserName), StringComparison.Ordinal);

    /// <summary>The form of every countdown: days and hours while more than two days remain, then a clock.</summary>
    /// <remarks>Clocks ask several times a second, and get the same string until they are to show another.</remarks>
    public static string FormatRemainTime(int remainSec)
    {
        var hasDays = remainSec > 2 * SecondsPerDay;
        var seconds = hasDays ? remainSec - (remainSec % SecondsPerHour) : Math.Max(remainSec, 0);
        var (minutes, hours) = (seconds / 60, seconds / SecondsPerHour);
        var known = MasterDataAccessor.StringMasterData._remainTimes;
        if (known.Count == MostRemainTimes)
        {
            known.Clear();
        }

        return CollectionsMarshal.GetValueRefOrAddDefault(known, hasDays ? -seconds : seconds, out _) ??=
            hasDays ? $"{seconds / SecondsPerDay}{Get("UI_TIME_DAY")}{hours % 24}{Get("UI_TIME_HOUR")}"
            : hours > 0 ? $"{hours:00}:{minutes % 60:00}:{seconds % 60:00}"
            : $"{minutes:00}:{seconds % 60:00}";
    }
}

/// <summary>A text. It may hold numbered gaps that its reader fills, rich-text tags and "[user_name]".</summary>
public sealed class StringMasterInfo : IMasterDataKey
{
    [JsonPropertyName("key")] public string Key { get; init; } = "";
    [JsonPropertyName("value")] public string Value { get; init; } = "";
}
