using System.Security.Cryptography;
using System.Text;
using Brindlecourt.Engine;
using Brindlecourt.Sound;

namespace Brindlecourt.Content;

/// <summary>
/// The packed clips of an output folder. The name of each holds a hash of all that decides how it sounds, so a clip that is there
/// already is not recorded again.
/// </summary>
internal sealed class ClipFolder
{
    /// <summary>Has to change when <see cref="ClipCoding"/> packs in another way.</summary>
    private const int Format = 2;

    private readonly string _folder;
    private readonly string _list;
    private readonly ILookup<string, SoundEntry> _known;

    public ClipFolder(string folder)
    {
        _folder = folder;
        _list = Path.Combine(folder, SoundEntry.ListName);
        _known = (File.Exists(_list) ? File.ReadLines(_list).Select(SoundEntry.Parse) : [])
            .Where(entry => File.Exists(Path.Combine(folder, entry.File)))
            .ToLookup(entry => Path.ChangeExtension(entry.File, null));
    }

    /// <summary>The clips of a sound, recorded only if they are not there.</summary>
    /// <param name="source">The text that decides how it sounds.</param>
    public IEnumerable<SoundEntry> Find(string address, string source, bool isLoop, Func<IEnumerable<Recording>> record)
    {
        var code = typeof(Recording).Assembly.ManifestModule.ModuleVersionId;
        var hash = SHA256.HashData(Encoding.UTF8.GetBytes($"{Format} {code} {address} {source}"));
        var name = $"{address}-{Convert.ToHexStringLower(hash.AsSpan(0, 6))}";
        return _known.Contains(name)
            ? _known[name]
            : [.. record().Select((recording, variant) => Write(address, $"{name}.{variant}", isLoop, recording))];
    }

    /// <summary>Lists the clips for the game and deletes all others.</summary>
    public void Finish(IReadOnlyList<SoundEntry> clips)
    {
        File.WriteAllLines(_list, clips.Select(clip => clip.ToString()));
        var kept = clips.Select(clip => Path.Combine(_folder, clip.File)).Append(_list).Select(Path.GetFullPath).ToHashSet();
        foreach (var file in Directory.EnumerateFiles(_folder, "*", SearchOption.AllDirectories))
        {
            if (!kept.Contains(Path.GetFullPath(file)))
            {
                File.Delete(file);
            }
        }
    }

    private SoundEntry Write(string address, string file, bool isLoop, Recording recording)
    {
        var path = Path.Combine(_folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, ClipCoding.Pack(recording.ToSamples(), isLoop));
        return new SoundEntry(address, file, recording.Length, isLoop);
    }
}
