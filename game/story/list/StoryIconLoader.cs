using System.Collections;

namespace Brindlecourt;

/// <summary>Finds the pictures of stories and rooms for the story list and the replay scene, and holds them while it lives.</summary>
public abstract class StoryIconLoader : Behaviour
{
    [FromTemplate] private Sprite _dirtyIconSprite = null!;
    [FromTemplate] private Sprite _defaultIconSprite = null!;

    private readonly AssetLoadCache<Sprite> _spriteCache = new();
    private readonly AssetLoadCache<SpriteAtlas> _atlasCache = new();

    protected override void OnDestroyed()
    {
        _spriteCache.RemoveAll();
        ReleaseAtlases();
    }

    protected void ReleaseAtlases() => _atlasCache.RemoveAll();

    /// <summary>The story's own icon, else the object that it adds, else a sign that says whether it clears something away.</summary>
    protected IEnumerator LoadStoryIcon(StoryConditionMasterInfo story, Action<Sprite> onLoaded)
    {
        Sprite? icon = null;
        if (story.IconSpriteAddress != "")
        {
            yield return LoadSprite(story.IconSpriteAddress, sprite => icon = sprite);
        }
        else if (story.AddObject != "")
        {
            var room = MasterDataAccessor.RoomMaster.GetInfo(story.RoomKey);
            yield return LoadFromAtlas(room, story.RepresentativeAddObjectIconName, sprite => icon = sprite);
        }
        else if (story.RemoveObject != "")
        {
            icon = _dirtyIconSprite;
        }

        onLoaded(icon ?? _defaultIconSprite);
    }

    protected IEnumerator LoadSprite(string address, Action<Sprite?> onLoaded)
    {
        var handle = _spriteCache.GetOrLoadCache(address);
        yield return handle;
        onLoaded(handle.Result);
    }

    protected IEnumerator LoadFromAtlas(RoomMasterInfo? room, string spriteName, Action<Sprite?> onLoaded)
    {
        var handle = room is null ? null : _atlasCache.GetOrLoadCache(room.AtlasAddress);
        yield return handle;
        onLoaded(handle?.Result?.GetSprite(spriteName));
    }
}
