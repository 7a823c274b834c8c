namespace Brindlecourt;

/// <summary>The packed content: what every program that shows the game opens first.</summary>
public static class GameContent
{
    private static SoundLibrary? _sounds;

    public static void Open()
    {
        Pictures.Open(Resources.FullPath("pictures"));
        Font.Open(Resources.FullPath("fonts"));
        Templates.Register(typeof(GameContent).Assembly);
        _sounds = new SoundLibrary(Resources.FullPath("sound"));
        Assets.Register<SoundClip>(_sounds.Load);
        Assets.Register(static address => Task.FromResult(FindSprite(address)));
        Assets.Fetch = BundleCache.Fetch;
    }

    /// <summary>Makes the pictures, templates and sounds of an unpacked bundle known.</summary>
    public static void Add(string folder)
    {
        if (File.Exists(Path.Combine(folder, PictureIndex.FileName)))
        {
            Pictures.Add(folder);
        }

        if (File.Exists(Path.Combine(folder, SoundEntry.ListName)))
        {
            _sounds!.Add(folder);
        }

        Templates.Add(folder);
    }

    /// <summary>Forgets whatever has this address.</summary>
    public static void Remove(string address)
    {
        Pictures.Remove(address);
        _sounds!.Remove(address);
        Templates.Remove(address);
    }

    /// <summary>The address of a character's icon, or of a lesson's picture, is not the name of the picture.</summary>
    private static Sprite? FindSprite(string address)
    {
        var key = address.Replace(CharacterMasterInfo.ConvertCharacterIconAssetAddress(""), "portrait/", StringComparison.Ordinal)
            .Replace(AssetAddressUtility.TutorialImageNameToAddress(""), "tutorial/", StringComparison.Ordinal);
        key = key == address ? address : key.ToLowerInvariant();
        return Pictures.Has(key) ? Pictures.Get(key) : null;
    }
}
