using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The numbers and texts by which the game is tuned.</summary>
public sealed class ConstMasterData : MasterData<ConstMasterInfo>
{
    public int GetConstInt(string key, int defaultValue) => GetInfo(key)?.IntValue ?? defaultValue;

    public string GetConstString(string key) => GetInfo(key)?.StringValue ?? "";

    /// <summary>A constant for one language wins over the one for all, whatever its value.</summary>
    public int GetLocalizedConstInt(string key, string? localizePrefix, int defaultValue) =>
        GetLocalizedInfo(key, localizePrefix)?.IntValue ?? defaultValue;

    /// <inheritdoc cref="GetLocalizedConstInt"/>
    public string GetLocalizedConstString(string key, string? localizePrefix) =>
        GetLocalizedInfo(key, localizePrefix)?.StringValue ?? "";

    public static string CreateLocalizedKey(string key, string? localizePrefix) =>
        string.IsNullOrEmpty(localizePrefix) ? key : $"{key}_{localizePrefix}";

    private ConstMasterInfo? GetLocalizedInfo(string key, string? localizePrefix) =>
        GetInfo(CreateLocalizedKey(key, localizePrefix)) ?? GetInfo(key);
}

/// <summary>A constant: either a number or a text.</summary>
public sealed class ConstMasterInfo : IMasterDataKey
{
    [JsonPropertyName("key")] public string Key { get; init; } = "";
    [JsonPropertyName("value_int")] public int IntValue { get; init; }
    [JsonPropertyName("value_string")] public string? StringValue { get; init; }
}
