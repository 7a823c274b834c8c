using System.Collections;

namespace Brindlecourt;

/// <summary>Holds the figures of a story from before its first page to its end.</summary>
public sealed class StoryCharacterTemplateCache : IDisposable
{
    private readonly AssetLoadCache<SceneObject> _operationCache = new();
    private readonly Dictionary<string, StoryCharacter?> _templateCache = [];

    public IEnumerator LoadCacheRoutine(IEnumerable<StoryBodyMasterInfo> rows)
    {
        var loads = rows.SelectMany(row => new[] { row.CenterCharacter, row.LeftCharacter, row.RightCharacter })
            .Distinct()
            .Select(MasterDataAccessor.CharacterMaster.GetInfo)
            .OfType<CharacterMasterInfo>()
            .Select(character => (character.CharacterKey, Handle: _operationCache.GetOrLoadCache(character.StoryAssetAddress)))
            .ToList();
        foreach (var (characterKey, handle) in loads)
        {
            yield return handle;
            _templateCache[characterKey] = handle.Result?.Get<StoryCharacter>();
        }
    }

    /// <summary>Nothing for a key that is no figure's, and for one that could not be loaded.</summary>
    public StoryCharacter? GetTemplate(string characterKey) => _templateCache.GetValueOrDefault(characterKey);

    public void Dispose() => _operationCache.RemoveAll();
}
