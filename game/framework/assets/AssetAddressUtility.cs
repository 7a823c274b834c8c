namespace Brindlecourt;

/// <summary>Turns the names that tables and stories use into addresses of the content.</summary>
public static partial class AssetAddressUtility
{
    private const string BgmPrefix = "BGM/";
    private const string SePrefix = "SE/";

    public static string BgmNameToAddress(string name) => BgmPrefix + name;

    public static string SeNameToAddress(string name) => SePrefix + name;

    public static string TutorialImageNameToAddress(string name) => "Tutorial/Image/" + name;

    public static string MansionAssetNameToAddress(string name) => "Mansion/Prefab/" + name;

    public static string RoomTemplateAddress(string name) => "Prefab/Room/" + name;

    public static string StoryTemplateAddress(string name) => "Prefab/Story/" + name;

    public static bool IsBgmAddress(string text) => text.Contains(BgmPrefix, StringComparison.Ordinal);

    public static bool IsSeAddress(string text) => text.Contains(SePrefix, StringComparison.Ordinal);
}
