using System.Text;
using ICSharpCode.SharpZipLib.Zip;

namespace Brindlecourt;

/// <summary>Downloaded tables: one archive for each version, with the table files side by side in it.</summary>
public static class MasterDataArchiver
{
    private const string UnpackFolderName = "NewMasterData";

    public static string CreateMasterDataArchiveFileName(int version) => $"master-{version}.zip";

    public static bool CreateTimeStampFile(int version, string outputPath) =>
        FileUtility.WriteAllBytes(outputPath, Encoding.ASCII.GetBytes($"{version}")) == FileSaveResult.Success;

    /// <summary>
    /// Brings the tables of an archive into the folder of the downloaded ones. They count from the moment when the caller
    /// stores their version; until then, and after a failure half-way, the built-in tables do.
    /// </summary>
    /// <returns>Whether all of them are there.</returns>
    public static bool UnZip(byte[] zipBytes, string outputPath)
    {
        var unpackFolder = Path.Combine(outputPath, UnpackFolderName);
        try
        {
            if (Directory.Exists(unpackFolder))
            {
                Directory.Delete(unpackFolder, recursive: true);
            }

            Unpack(zipBytes, unpackFolder);
            if (!MasterDataAccessor.MasterDataVersion.UpdateCachedVersion(0))
            {
                return false;
            }

            MoveFiles(unpackFolder, outputPath);
            Directory.Delete(unpackFolder, recursive: true);
            return true;
        }
        catch (Exception exception)
        {
            // Damaged bytes lead the library into failures of many kinds.
            Log.Warning($"The downloaded tables cannot be unpacked: {exception.Message}");
            return false;
        }
    }

    private static void Unpack(byte[] zipBytes, string folder)
    {
        using var zip = new ZipFile(new MemoryStream(zipBytes)) { Password = BuildSettings.Current.TableArchivePassword };
        if (!zip.TestArchive(testData: true))
        {
            throw new ZipException("The archive is damaged.");
        }

        Directory.CreateDirectory(folder);
        var inside = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;

        // The writable folder also holds what the player made: only tables may come in.
        foreach (ZipEntry entry in zip)
        {
            var path = Path.GetFullPath(Path.Combine(folder, entry.Name));
            if (!path.StartsWith(inside, StringComparison.Ordinal))
            {
                throw new ZipException($"The entry {entry.Name} leads out of the folder.");
            }

            if (!entry.Name.EndsWith(MasterDataPath.Extension, StringComparison.Ordinal))
            {
                continue;
            }

            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using var source = zip.GetInputStream(entry);
            using var target = File.Create(path);
            source.CopyTo(target);
        }
    }

    private static void MoveFiles(string from, string to)
    {
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories).ToList())
        {
            var target = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Move(file, target, overwrite: true);
        }
    }
}
