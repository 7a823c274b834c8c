namespace Brindlecourt;

/// <summary>Loads rooms and their figures, and builds a room as far as the player has restored it.</summary>
public static class RoomLoader
{
    private static StoryProgressDataAccessor Progress => UserDataAccessorManager.StoryProgressDataAccessor;

    /// <summary>Ends with null when the room cannot be loaded.</summary>
    public static AssetHandle<SceneObject> LoadRoomAsync(RoomMasterInfo room) => RoomTemplateCache.GetOrLoadCache(room);

    public static void UnLoadRoom(RoomMasterInfo? room) => RoomTemplateCache.UnLoad(room);

    public static void UnLoadRoom(string roomKey) => UnLoadRoom(MasterDataAccessor.RoomMaster.GetInfo(roomKey));

    public static void UnLoadAllCharacter() => RoomCharacterTemplateCache.Clear();

    public static RoomAssetView InstantiateRoom(RoomMasterInfo room, SceneObject? parent, SceneObject template) =>
        InstantiateRoom(room, parent, template, Vector2.Zero, isMaskEnabled: false, maskOrder: 0);

    public static RoomAssetView InstantiateRoom(
        RoomMasterInfo room, SceneObject? parent, SceneObject template, Vector2 position, bool isMaskEnabled, int maskOrder)
    {
        var view = template.Copy(parent).Get<RoomAssetView>()!;
        view.Initialize();
        view.Object.Position = position;
        view.UpdateSpriteMaskInteraction(isMaskEnabled, maskOrder);
        Dress(view, room, Progress.IsStoryFinished);
        foreach (var name in view.AllRoomObjectNames)
        {
            UserDataAccessorManager.MyRoomDataAccessor.TryGetRoomObjectVariation(room.RoomKey, name, out var variation);
            view.ChangeRoomObjectVariation(name, variation);
        }

        return view;
    }

    /// <summary>Shows and hides what the stories bring and take; a later story wins. Dirt that one is yet to take is left as it is.</summary>
    public static void Dress(RoomAssetView view, RoomMasterInfo room, Func<string, bool> isStoryFinished)
    {
        foreach (var story in MasterDataAccessor.StoryConditionMaster.GetConditions(room.RoomKey))
        {
            if (isStoryFinished(story.StoryKey))
            {
                view.ActivateRoomObject(story.AddObject);
                view.ActivateDirtyObject(story.AddDirty);
                view.DeactivateDirtyObject(story.RemoveObject);
            }
            else
            {
                view.DeactivateRoomObject(story.AddObject);
                view.DeactivateDirtyObject(story.AddDirty);
            }
        }

        var keepsakes = new List<RoomKeepsake>();
        view.Object.GetAllBelow(keepsakes, includesInactive: true);
        keepsakes.ForEach(keepsake => keepsake.Object.SetActive(isStoryFinished(keepsake.StoryKey)));
    }

    /// <summary>Begins to load everybody who has a place in the room at this point of the story.</summary>
    public static List<(AssetHandle<SceneObject> Handle, CharacterMasterInfo Character)> LoadRoomCharactersAsync(RoomMasterInfo room) =>
    [
        .. room.Characters
            .Where(key => GetEligiblePositions(room.RoomKey, key).Count > 0)
            .Select(MasterDataAccessor.CharacterMaster.GetInfo)
            .OfType<CharacterMasterInfo>()
            .Select(character => (RoomCharacterTemplateCache.Instance.GetOrLoadCache(character.RoomAssetAddress), character)),
    ];

    /// <summary>Any of the rows that hold at this point of the story.</summary>
    public static RoomCharacterMasterInfo? GetCharacterPositionMaster(string roomKey, string characterKey) =>
        GetEligiblePositions(roomKey, characterKey) is { Count: > 0 } positions ? positions.GetAtRandom() : null;

    public static RoomCharacterMasterInfo? GetCharacterPositionMaster(string roomKey, string characterKey, string positionKey) =>
        GetEligiblePositions(roomKey, characterKey).Find(position => position.PositionKeys.Contains(positionKey));

    private static List<RoomCharacterMasterInfo> GetEligiblePositions(string roomKey, string characterKey) =>
    [
        .. MasterDataAccessor.RoomCharacterMasterData.GetPositions(characterKey, roomKey).Where(position =>
            position.EnabledIfClearedStories.All(Progress.IsStoryFinished) && !position.DisabledIfClearedStories.Any(Progress.IsStoryFinished)),
    ];
}
