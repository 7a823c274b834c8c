using System.Net;
using System.Text;

namespace Brindlecourt;

/// <summary>The addresses of calls, downloads and web pages. All of them lie below the root of one server.</summary>
public static class UrlManager
{
    public const string Platform = "Android/";
    public const string BasePath = Api.BasePath;

    /// <summary>Ends with "/". The program sets it before the first scene; until then nobody answers there.</summary>
    public static string Root => RunState.Of<State>().Root;

    /// <summary>Whether the server runs elsewhere, for several players. What comes from the one inside the game is on this disk already.</summary>
    public static bool IsServerShared => RunState.Of<State>().IsServerShared;

    public static string ApiBaseUrl => Root.TrimEnd('/') + BasePath;

    public static string MasterDataBaseUrl => Root + ServedFiles.MasterRoot;

    public static string AssetBaseUrl => Root + ServedFiles.AssetsRoot + Platform;

    public static string PuzzleDataBaseUrl => Root + ServedFiles.StagesRoot;

    /// <summary>Rights and licences.</summary>
    public static string CopyrightNotationUrl => Page("rights");

    /// <summary>The notice on prepaid means of payment.</summary>
    public static string SikinKessaiUrl => Page("prepaid");

    /// <summary>The notice on commercial transactions.</summary>
    public static string TokuteisyouTorihikiUrl => Page("commerce");

    /// <summary>A desktop has no store: this page says how to get a new version.</summary>
    public static string StoreUrl => Page("update");

    public static string OtherGamesUrl => Page("other-games");

    public static void SetRoot(Uri root, bool isServerShared)
    {
        var state = RunState.Of<State>();
        (state.Root, state.IsServerShared) = (root.GetLeftPart(UriPartial.Path).TrimEnd('/') + "/", isServerShared);
    }

    public static string GetHelpUrl(string? language)
    {
        var url = $"{Page(language == "en" ? "help-en" : "help-ja")}?version={WebUtility.UrlEncode(DeviceInfo.ApplicationVersion)}";
        return ProfileDataAccessor.GetUserIdInPlayerPreference() is { Length: > 0 } history
            ? $"{url}&inquiryid={WebUtility.UrlEncode(Convert.ToBase64String(Encoding.UTF8.GetBytes(history)))}"
            : url;
    }

    private static string Page(string name) => $"{Root}{ServedFiles.PagesRoot}{name}.html";

    private sealed class State
    {
        public string Root { get; set; } = "http://127.0.0.1:0/";

        public bool IsServerShared { get; set; }
    }
}
