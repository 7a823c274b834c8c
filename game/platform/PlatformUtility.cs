using System.ComponentModel;
using System.Diagnostics;

namespace Brindlecourt;

/// <summary>What the game asks of the machine that it runs on.</summary>
public static class PlatformUtility
{
    private const string FolderVariable = "BRINDLECOURT_DATA";
    private const int LongestCountryCode = 3;

    private static string? _writablePath;

    /// <summary>For what can be fetched again, apart from all that is saved.</summary>
    public static string TemporaryCachePath => Path.Combine(GetWritablePath(), "TemporaryCache");

    /// <summary>Where pictures go that the player shares.</summary>
    internal static string PictureFolder { get; set; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify), "Brindlecourt");

    /// <summary>Opens a folder in the way of the system.</summary>
    internal static Action<string> ShowFolder { get; set; } =
        static folder => Process.Start(new ProcessStartInfo(folder) { UseShellExecute = true })?.Dispose();

    /// <summary>The folder below which everything lies that is saved or downloaded.</summary>
    public static string GetWritablePath() => _writablePath ??= FindWritablePath();

    /// <summary>Moves that folder, before anything is read from it.</summary>
    public static void SetWritablePath(string path) => _writablePath = path;

    /// <summary>Two or three letters; "" when the system does not say.</summary>
    public static string CountryCode() => DeviceInfo.Country[..Math.Min(DeviceInfo.Country.Length, LongestCountryCode)];

    public static bool IsJapaneseRegion() => CountryCode().Equals("jp", StringComparison.OrdinalIgnoreCase);

    /// <summary>Shows a few words for a moment, over everything else.</summary>
    public static void ShowMessage(string message) => ShortMessage.Show(message);

    /// <summary>Puts the picture among the player's own and shows it there; the words are ready to be pasted beside it.</summary>
    public static void ShareImage(string message, string? imagePath, string _)
    {
        Clipboard.Text = message;
        if (imagePath is null)
        {
            ShowMessage(StringMasterData.Get("MESSAGE_SHARED_WORDS"));
            return;
        }

        try
        {
            Directory.CreateDirectory(PictureFolder);
            File.Copy(imagePath, FindFreePicturePath(Path.GetExtension(imagePath)));
        }
        catch (Exception exception) when (FileUtility.IsDiskError(exception))
        {
            ShowMessage(StringMasterData.Get("MESSAGE_PICTURE_NOT_KEPT"));
            return;
        }

        ShowMessage(StringMasterData.Get("MESSAGE_SHARED_PICTURE"));
        try
        {
            ShowFolder(PictureFolder);
        }
        catch (Win32Exception exception)
        {
            Log.Warning($"This system shows no folders: {exception.Message}");
        }
    }

    /// <summary>There is no store page to write a review on.</summary>
    public static void RequestReview() => ShowMessage(StringMasterData.Get("MESSAGE_NO_REVIEW_PAGE"));

    /// <summary>The system has no page of settings for the game.</summary>
    public static void OpenAppSetting() => ShowMessage(StringMasterData.Get("MESSAGE_NO_SETTING_PAGE"));

    /// <summary>A desktop asks nobody.</summary>
    public static bool RequestAccessCamera(string messageForRequestPermission) => CameraSource.Current.IsPermitted;

    public static bool ShouldShowRequestCameraPermissionRationale() => false;

    public static void PlayCameraShutterSound() => SEManager.Instance.Play(AssetAddressUtility.SeNameToAddress("Shutter"));

    /// <summary>Nobody follows the player from one program to another here.</summary>
    public static bool ShouldRequestTrackingAuthorization() => false;

    /// <param name="onCompleted">Gets -1: the system knows no such permission.</param>
    public static void RequestTrackingAuthorization(Action<int>? onCompleted) => onCompleted?.Invoke(-1);

    private static string FindFreePicturePath(string extension) => Enumerable.Range(1, int.MaxValue)
        .Select(number => Path.Combine(PictureFolder, $"Brindlecourt_{ServerTime.GetTodayTimestamp()}_{number}{extension}"))
        .First(static path => !File.Exists(path));

    private static string FindWritablePath()
    {
        var asked = Environment.GetEnvironmentVariable(FolderVariable);
        return !string.IsNullOrEmpty(asked)
            ? Path.GetFullPath(asked)

            // On a new account the folder is not there yet, and unverified it still has its name.
            : Path.Combine(
                Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
                "Brindlecourt");
    }
}
