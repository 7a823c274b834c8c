using System.Globalization;

namespace Brindlecourt;

/// <summary>
/// The versions of the built-in tables, of the downloaded ones and of those that the server offers. A greater one is newer.
/// </summary>
public sealed class MasterDataVersion
{
    public const string VERSION_FILE_NAME = "Current";

    public MasterDataVersion()
    {
        LocalVersion = Read(MasterDataPath.GetResourcesMasterPath(VERSION_FILE_NAME), Resources.Exists, Resources.ReadBytes);
        CachedVersion = Read(MasterDataPath.GetDownloadedMasterDataVersionPath(), File.Exists, File.ReadAllBytes);
    }

    public int LocalVersion { get; }

    /// <summary>0 when nothing is downloaded.</summary>
    public int CachedVersion { get; private set; }

    /// <summary>0 until the login has told it.</summary>
    public int RemoteVersion { get; private set; }

    public bool ShouldUseLocalMasterData => LocalVersion >= CachedVersion;

    public bool NeedDownloadRemoteMasterData() => RemoteVersion > LocalVersion && RemoteVersion > CachedVersion;

    /// <returns>False when the version holds only until the program ends.</returns>
    public bool UpdateCachedVersion(int version)
    {
        CachedVersion = version;
        return MasterDataArchiver.CreateTimeStampFile(version, MasterDataPath.GetDownloadedMasterDataVersionPath());
    }

    public void UpdateRemoteVersion(int version) => RemoteVersion = version;

    /// <returns>0 for a version that cannot be read.</returns>
    private static int Read(string path, Func<string, bool> exists, Func<string, byte[]> read)
    {
        try
        {
            return exists(path) && int.TryParse(read(path), NumberStyles.Integer, CultureInfo.InvariantCulture, out var version)
                ? version
                : 0;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The version in {path} cannot be read: {exception.Message}");
            return 0;
        }
    }
}
