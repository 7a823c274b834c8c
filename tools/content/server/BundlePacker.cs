/*
 * Builds the downloads of the game from the packed folder. Pack sorts rooms into first and later
 * ones, and BundleRoom and BundleMusic only describe what goes into each bundle and which
 * addresses it serves. Write then zips each description and names the file after its hash. The
 * catalogue comes last, since it holds those hashes, and its own name is a hash of its bytes.
 * Anything that changes between two runs on the same content, such as an order or a time, would
 * therefore change names and cause needless downloads.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Brindlecourt.Engine;

namespace Brindlecourt.Content;

/// <summary>
/// Zips each later room, and each piece of music that only later rooms name, into a bundle, and lists all addresses in the asset
/// catalogue. The same content gives the same bytes, so a player downloads only what has changed.
/// </summary>
internal sealed class BundlePacker(string sourceRoot, string packed, Problems problems)
{
    // None: a thin line may take an hour, and one that falls silent is noticed anyway.
    private const int TimeoutSec = 0;
    private const int RetryCount = 3;
    private const string AssetsFolder = ServedFiles.AssetsRoot + UrlManager.Platform;

    private static readonly DateTimeOffset NoDate = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// This and the two fields below are read when the packer is made, so the packed folder must
    /// hold its pictures, sounds and templates by then.
    /// </summary>
    private readonly PictureIndex _pictures = PictureIndex.Read(Path.Combine(packed, "pictures"));
    private readonly List<SoundEntry> _sounds = [.. File.ReadLines(Path.Combine(packed, "sound", SoundEntry.ListName)).Select(SoundEntry.Parse)];
    private readonly Dictionary<string, string> _templates = ReadTemplates(Path.Combine(packed, "templates"));

    /// <returns>The name of the catalogue, which changes with what it says.</returns>
    public string Pack(List<RoomMasterInfo> rooms, string output)
    {
        var firstRooms = rooms.FindAll(static room => room.OpenConditionRoomKey.Length == 0);
        // A later room without a template gets no bundle, and its music is not counted below
        // either.
        var laterRooms = rooms.Except(firstRooms).Where(room => _templates.ContainsKey(room.AssetAddress)).ToList();
        // Except also drops repeats, so music that several later rooms name gets one bundle. What
        // a first room names stays out.
        var music = laterRooms.SelectMany(MusicOf).Except(firstRooms.SelectMany(MusicOf));
        List<Bundle> bundles = [.. laterRooms.Select(BundleRoom), .. music.Select(BundleMusic)];

        // The order is kept in spite of the parallel work, for the catalogue's name depends on its
        // bytes. Problems are reported while the list above is built, so Write needs no state but
        // its own bundle.
        var catalog = new AssetCatalog { Bundles = [.. bundles.AsParallel().AsOrdered().Select(bundle => Write(bundle, output))] };
        var addresses = _pictures.Sprites.Select(static sprite => sprite.Name)
            .Concat(_pictures.Figures.Select(static figure => figure.Name))
            .Concat(_sounds.Select(static sound => sound.Address))
            .Concat(_templates.Keys)
            .Concat(rooms.Select(static room => room.AtlasAddress));
        foreach (var address in addresses.Distinct().Order(StringComparer.Ordinal))
        {
            // An address that no bundle holds gets an empty list.
            catalog.Addresses[address] = [.. bundles.Where(bundle => bundle.Addresses.Contains(address)).Select(static bundle => bundle.Name)];
        }

        var json = JsonSerializer.SerializeToUtf8Bytes(catalog, JsonResolver.Options);
        var name = $"catalog-{Hash(json)}.json";
        ServerStep.Write(output, AssetsFolder + name, json);
        ServerStep.Write(packed, AssetCatalog.BuiltInPath, json);

        // A published game leaves these out: it has them in the bundles.
        var bundledFiles = bundles.SelectMany(static bundle => bundle.Files.Values).Select(file => Path.GetRelativePath(packed, file));
        File.WriteAllLines(Path.Combine(packed, "bundled-files.txt"), bundledFiles);
        return name;
    }

    private static Dictionary<string, string> ReadTemplates(string folder) => Directory
        .GetFiles(folder, "*.xml", SearchOption.AllDirectories)
        .ToDictionary(file => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'), File.ReadAllText);

    /// <summary>
    /// A room with an empty BGMName adds only its downloads, and its BGMAddress is not asked for.
    /// </summary>
    private static IEnumerable<string> MusicOf(RoomMasterInfo room) =>
        room.BGMName.Length > 0 ? room.DownloadBgmAddresses.Append(room.BGMAddress) : room.DownloadBgmAddresses;

    /// <summary>
    /// Keeps the first 16 of 32 bytes, which gives 32 hex digits in a name.
    /// </summary>
    private static string Hash(byte[] bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes).AsSpan(0, 16));

    /// <summary>
    /// The index is written into a new temporary folder and read back, since only its bytes are
    /// wanted here.
    /// </summary>
    private static byte[] ToBytes(PictureIndex index)
    {
        var folder = Directory.CreateTempSubdirectory("bundle");
        index.Write(folder.FullName);
        var bytes = File.ReadAllBytes(Path.Combine(folder.FullName, PictureIndex.FileName));
        folder.Delete(recursive: true);
        return bytes;
    }

    private static AssetBundleOption Write(Bundle bundle, string output)
    {
        using var stream = new MemoryStream();
        // The archive writes its list of entries when it is disposed, so this block must end
        // before ToArray. That still works on a MemoryStream which the archive has closed.
        using (var zip = new ZipArchive(stream, ZipArchiveMode.Create))
        {
            var files = bundle.Files.Select(static file => (Name: file.Key, Bytes: File.ReadAllBytes(file.Value)));
            // Sorted by name, index included, so that the bytes do not hang on the order in which
            // files were gathered.
            foreach (var (name, content) in files.Append(bundle.Index).OrderBy(static file => file.Name, StringComparer.Ordinal))
            {
                // Textures and clips are compressed already.
                var entry = zip.CreateEntry(name, CompressionLevel.NoCompression);
                // Otherwise the entry would carry the time of the run, and the hash and file name
                // would change with each one.
                entry.LastWriteTime = NoDate;
                using var target = entry.Open();
                target.Write(content);
            }
        }

        var bytes = stream.ToArray();
        var hash = Hash(bytes);
        var fileName = $"{bundle.Name}-{hash}.bundle";
        ServerStep.Write(output, AssetsFolder + fileName, bytes);
        return new(bundle.Name, $"{AssetCatalog.RemoteUrl}/{fileName}", hash, AssetBundleOption.CalcCrc(bytes), bytes.Length, TimeoutSec, RetryCount);
    }

    /// <summary>The room's pictures, its template, and the templates of its own that are named after it.</summary>
    private Bundle BundleRoom(RoomMasterInfo room)
    {
        var sprites = _pictures.Sprites.Where(sprite => IsPartOf(room.AtlasAddress, sprite.Name))
            .OrderBy(static sprite => sprite.Name, StringComparer.Ordinal).ToList();
        var figures = _pictures.Figures.Where(figure => IsPartOf(room.AtlasAddress, figure.Name)).ToList();
        var templates = _templates.Keys.Where(path => IsPartOf(room.AssetAddress, path)).ToList();
        var textures = sprites.Select(static sprite => sprite.Texture).Distinct().ToList();
        // The texture moves into the bundle with the room, so no sprite from outside the room may
        // lie on it.
        if (_pictures.Sprites.Except(sprites).FirstOrDefault(sprite => textures.Contains(sprite.Texture)) is { } stranger)
        {
            var advice = $"'{stranger.Name}' shares a texture with {room.AtlasAddress}, which is downloaded. Give that room an atlas of its own.";
            problems.Add(Path.Combine(sourceRoot, "pictures", "pictures.txt"), 1, advice);
        }

        HashSet<string> addresses =
            [room.AtlasAddress, .. sprites.Select(static sprite => sprite.Name), .. figures.Select(static figure => figure.Name), .. templates];
        // Needs the finished set: the room's own templates are in it, and are therefore not
        // searched.
        RefuseUsesFromOutside(room, addresses);
        // Textures lose their folders here, so their file names must differ within a room, or
        // ToDictionary throws.
        var files = textures.Select(static texture => KeyValuePair.Create(Path.GetFileName(texture.File!), texture.File!))
            .Concat(templates.Select(path => KeyValuePair.Create($"templates/{path}.xml", Path.Combine(packed, "templates", path + ".xml"))));
        return new Bundle($"room_{room.RoomKey}", addresses, files.ToDictionary(), (PictureIndex.FileName, ToBytes(new PictureIndex(sprites, figures))));

        // What follows the name must be nothing, '_' or '/': "R1" owns "R1", "R1_x" and "R1/x",
        // but not "R12".
        static bool IsPartOf(string whole, string address) =>
            address.StartsWith(whole, StringComparison.Ordinal) && address[whole.Length..] is "" or ['_' or '/', ..];
    }

    private Bundle BundleMusic(string address)
    {
        // One address can have several clips. They go into the bundle together, with a list of
        // just those clips.
        var clips = _sounds.FindAll(sound => sound.Address == address);
        var files = clips.ToDictionary(static clip => clip.File, clip => Path.Combine(packed, "sound", clip.File));
        var list = Encoding.UTF8.GetBytes(string.Concat(clips.Select(static clip => $"{clip}\n")));
        return new Bundle($"bgm_{Path.GetFileName(address)}", [address], files, (SoundEntry.ListName, list));
    }

    /// <summary>Such a template would work in the tools, and fail for a player who has not downloaded the room.</summary>
    private void RefuseUsesFromOutside(RoomMasterInfo room, HashSet<string> addresses)
    {
        foreach (var (path, text) in _templates.Where(template => !addresses.Contains(template.Key)))
        {
            foreach (var (index, line) in text.Split('\n').Index())
            {
                // An address counts only as a whole piece between these separators: the line
                // a="R1_x, y" yields R1_x and y among its pieces, but not R1. Only the first one
                // found on a line is reported.
                if (line.Split('"', ' ', ',', ':').FirstOrDefault(addresses.Contains) is { } used)
                {
                    var advice = $"'{used}' comes with the download of {room.RoomKey}. Load it by address, or name this template {room.AssetAddress}_NAME.";
                    problems.Add(Path.Combine(sourceRoot, "templates", path + ".xml"), index + 1, advice);
                }
            }
        }
    }

    /// <param name="Files">The packed files, by their names in the bundle.</param>
    /// <param name="Index">The file that lists its pictures or sounds.</param>
    private sealed record Bundle(string Name, HashSet<string> Addresses, Dictionary<string, string> Files, (string Name, byte[] Bytes) Index);
}
