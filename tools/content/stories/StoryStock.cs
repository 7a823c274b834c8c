/*
 * Answers whether a text, sound, template or figure exists, from tables that are loaded once when
 * the object is made. Each table comes through Load<T>, which throws if it cannot be read, so the
 * tables must be packed before a story is checked. StoryRules asks by the names that people write,
 * and the lookups turn sound and figure names into the game's addresses.
 */
using Brindlecourt.Engine;

namespace Brindlecourt.Content;

/// <summary>What a scene can name. It is looked up in the packed content, where the game will look for it.</summary>
internal sealed class StoryStock
{
    private readonly StringMasterData _texts = LoadLocalized<StringMasterData>();
    private readonly SoundLibrary _sounds = new(Resources.FullPath("sound"));

    public StoryStock() => GameContent.Open();

    public RoomMasterData Rooms { get; } = LoadLocalized<RoomMasterData>();

    public StoryConditionMasterData Stories { get; } = Load<StoryConditionMasterData>();

    public CharacterMasterData Characters { get; } = Load<CharacterMasterData>();

    /// <summary>
    /// Asks Exists first, so that a missing template is null for the caller to report.
    /// </summary>
    public static SceneObject? FindTemplate(string path) => Templates.Exists(path) ? Templates.Load<SceneObject>(path) : null;

    public bool HasSound(string name) => _sounds.Contains(AssetAddressUtility.SeNameToAddress(name));

    public bool HasMusic(string name) => _sounds.Contains(AssetAddressUtility.BgmNameToAddress(name));

    public bool HasText(string key) => _texts.HasKey(key);

    /// <summary>A figure's gestures and faces. Nothing when it is not in the table or has no template.</summary>
    public List<string>? FindAnimations(string figure) =>
        Characters.GetInfo(figure) is { } character && FindTemplate(character.StoryAssetAddress) is { } template
            ? [.. template.GetBelow<FigurePlayer>(includesInactive: true)?.Animations.Select(animation => animation.Name) ?? []]
            : null;

    /// <summary>
    /// The file name follows from the table's type.
    /// </summary>
    private static T Load<T>()
        where T : IMasterDataLoader, new() => Load<T>(MasterDataPath.GetMasterFileName(typeof(T)));

    /// <summary>
    /// Only the first language's tables are read, so HasText says nothing about the others.
    /// </summary>
    private static T LoadLocalized<T>()
        where T : IMasterDataLoader, new() => Load<T>(MasterDataPath.GetLocalizedMasterFileName(typeof(T), Language.All[0]));

    private static T Load<T>(string fileName)
        where T : IMasterDataLoader, new()
    {
        var table = new T();
        return table.LoadFromResources(MasterDataPath.GetResourcesMasterPath(fileName))
            ? table
            : throw new InvalidOperationException($"{fileName} must be packed before the stories.");
    }
}
