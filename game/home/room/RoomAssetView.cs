using System.Collections;

namespace Brindlecourt;

/// <summary>A room: its furniture, its dirt and the figures in it, all found by name. Unknown names are passed over.</summary>
public sealed class RoomAssetView : Behaviour, IAtlasOwner
{
    public const string ROOM_OBJECT_ROOT_NAME = "RoomObjects";
    public const string ROOM_DIRTY_OBJECT_ROOT_NAME = "RoomDirties";
    public const string ROOM_CHARACTER_OBJECT_ROOT_NAME = "CharacterPlaces";

    [FromTemplate] private SceneObject _roomObjectRoot = null!;
    [FromTemplate] private SceneObject _roomDirtyRoot = null!;
    [FromTemplate] private SceneObject _characterRoot = null!;
    [FromTemplate] private SpriteAtlas _atlas = new("");
    [FromTemplate] private RoomBackdrop _backdrop = null!;
    [FromTemplate] private SortingGroup _sortingGroup = null!;
    [FromTemplate] private Opacity _characterOpacity = null!;
    [FromTemplate] private float _buttonsDrop;

    private readonly OrderedDictionary<string, RoomObjectHolder> _roomObjects = [];
    private readonly OrderedDictionary<string, RoomDirtyObject> _dirtyObjects = [];
    private readonly Dictionary<string, List<RoomCharacterPlace>> _characterPlaces = [];
    private readonly List<RoomCharacter> _loadedCharacters = [];

    public SpriteAtlas SpriteAtlas => _atlas;

    public IEnumerable<string> AllRoomObjectNames => _roomObjects.Keys;

    public IEnumerable<string> AllDirtyObjectNames => _dirtyObjects.Keys;

    public IReadOnlyList<RoomCharacter> AllCharacters => _loadedCharacters;

    public SortingGroup SortingGroup => _sortingGroup;

    /// <summary>By how many design pixels the event buttons hang lower than usual, to leave something in sight.</summary>
    public float ButtonsDrop => _buttonsDrop;

    public float CharacterAlpha
    {
        get => _characterOpacity.Alpha;
        set => _characterOpacity.Alpha = value;
    }

    /// <summary>Once, right after the copy was made.</summary>
    public void Initialize()
    {
        _backdrop.LoadSprite(_atlas);
        foreach (var holder in PartsOf<RoomObjectHolder>(_roomObjectRoot))
        {
            holder.LoadSprite(_atlas);
            holder.UpdateParticleSpriteShape();

            // Taps need to know which of two pieces is in front.
            holder.Get<SortingGroup>()!.SortingOrder += _roomObjects.Count;
            _roomObjects[holder.Object.Name] = holder;
        }

        foreach (var dirt in PartsOf<RoomDirtyObject>(_roomDirtyRoot))
        {
            dirt.LoadSprite(_atlas);
            dirt.UpdateParticleSpriteShape();
            _dirtyObjects[dirt.Object.Name] = dirt;
        }

        foreach (var character in _characterRoot.Children)
        {
            character.GetAllBelow(_characterPlaces[character.Name] = [], includesInactive: true);
        }

        Templates.Make(RoomGradation.TemplatePath, Object);
        _sortingGroup.IsEnabled = false;
        ShowFreshness(isAnimated: false);
    }

    public RoomObjectHolder? FindRoomObject(string name) => _roomObjects.GetValueOrDefault(name);

    public void ActivateRoomObject(string name) => SetRoomObjectActive(name, true);

    public void DeactivateRoomObject(string name) => SetRoomObjectActive(name, false);

    public void ChangeRoomObjectVariation(string name, int index) => FindRoomObject(name)?.ShowVariation(index);

    /// <summary>Lets a piece of furniture arrive, in its first look.</summary>
    public void PlaceRoomObject(string name, Action? onFinished = null)
    {
        if (FindRoomObject(name) is not { } holder)
        {
            onFinished?.Invoke();
            return;
        }

        holder.Object.SetActive(true);
        holder.ShowVariation(0);
        holder.PlayPlacedAnimation(onFinished);
        ShowFreshness(isAnimated: true);
    }

    public void UpdateCollider(bool isEnabled)
    {
        foreach (var holder in _roomObjects.Values)
        {
            holder.UpdateCollider(isEnabled);
        }
    }

    public RoomDirtyObject? FindRoomDirty(string name) => _dirtyObjects.GetValueOrDefault(name);

    public void ActivateAllDirtyObjects()
    {
        foreach (var dirt in _dirtyObjects.Values)
        {
            dirt.Object.SetActive(true);
            dirt.SetDefault();
        }
    }

    public void ActivateDirtyObject(string name) => FindRoomDirty(name)?.Object.SetActive(true);

    public void DeactivateDirtyObject(string name) => FindRoomDirty(name)?.Object.SetActive(false);

    public void AddDirtyObject(string name, Action? onFinished = null)
    {
        if (FindRoomDirty(name) is { } dirt)
        {
            dirt.PlayAddAnimation(onFinished);
        }
        else
        {
            onFinished?.Invoke();
        }
    }

    public void RemoveDirtyObject(string name, Action? onFinished = null)
    {
        if (FindRoomDirty(name) is not { } dirt)
        {
            onFinished?.Invoke();
            return;
        }

        dirt.PlayRemovedAnimation(() =>
        {
            dirt.Object.SetActive(false);
            onFinished?.Invoke();
        });
    }

    /// <summary>Corners around a piece of furniture or dirt, also of one that is not there yet, in design pixels from the room's middle.</summary>
    public Vector2[] GetOutline(string name)
    {
        var picture = FindRoomObject(name)?.CurrentRoomObject?.Picture ?? FindRoomDirty(name)?.Picture;
        return [.. picture?.Sprite?.Outline.Select(corner => Object.ToLocal(picture.Object.ToWorld(corner)) * Sprite.PixelsPerUnit) ?? []];
    }

    public RoomCharacter? FindCharacter(string characterKey) => _loadedCharacters.Find(character => character.Object.Name == characterKey);

    public RoomCharacterPlace? FindPlace(string characterKey, string positionKey) =>
        _characterPlaces.GetValueOrDefault(characterKey)?.Find(place => place.Object.Name == positionKey);

    /// <summary>For a story: at this place, and with nothing to say.</summary>
    public RoomCharacter? PlaceCharacter(SceneObject? template, string positionKey, RoomCharacterPopup.PaddingFlag paddingFlag) =>
        PlaceCharacter(template, positionKey, null, paddingFlag);

    /// <summary>At any of the row's places, with the row's lines.</summary>
    public RoomCharacter? PlaceCharacter(SceneObject? template, RoomCharacterMasterInfo? position, RoomCharacterPopup.PaddingFlag paddingFlag) =>
        position is { PositionKeys.Count: > 0 } ? PlaceCharacter(template, position.PositionKeys.ToList().GetAtRandom(), position, paddingFlag) : null;

    /// <summary>Takes a figure away, or puts it in its place as soon as it is loaded.</summary>
    public void ControlCharacter(StoryRoomCharacterCommand order, RoomCharacterPopup.PaddingFlag paddingFlag)
    {
        if (order.Hide)
        {
            RemoveCharacter(order.CharacterKey);
        }
        else if (MasterDataAccessor.CharacterMaster.GetInfo(order.CharacterKey) is { } character)
        {
            StartRoutine(Place(RoomCharacterTemplateCache.Instance.GetOrLoadCache(character.RoomAssetAddress)));
        }

        IEnumerator Place(AssetHandle<SceneObject> load)
        {
            if (!load.IsDone)
            {
                yield return load;
            }

            PlaceCharacter(load.Result, order.PositionKey, paddingFlag)?.ChangeAnimationState(order.BodyAnimationName, order.FaceName);
        }
    }

    public void RemoveCharacter(string characterKey)
    {
        _characterPlaces.GetValueOrDefault(characterKey)?.ForEach(static place => place.RemoveCharacter());
        ForgetRemovedCharacters();
    }

    public void RemoveAllCharacters()
    {
        foreach (var characterKey in _characterPlaces.Keys)
        {
            RemoveCharacter(characterKey);
        }
    }

    public void ChangeAllCharacterToIdleState() => _loadedCharacters.ForEach(static character => character.ChangeToIdleState());

    public void ChangeAllCharacterPopupFlag(RoomCharacterPopup.PaddingFlag flag) =>
        _loadedCharacters.ForEach(character => character.PopupPaddingFlag = flag);

    public void HideAllCharacterPopup() => _loadedCharacters.ForEach(static character => character.CancelPopup());

    /// <summary>In the mansion the room is drawn as one, and only as far as its window's mask reaches.</summary>
    public void UpdateSpriteMaskInteraction(bool isMaskEnabled, int maskOrder)
    {
        _sortingGroup.IsEnabled = isMaskEnabled;
        _sortingGroup.SortingOrder = maskOrder;
        ApplyMasking(Object);
    }

    private static IEnumerable<T> PartsOf<T>(SceneObject root)
        where T : class => root.Children.Select(child => child.Get<T>()).OfType<T>();

    private void SetRoomObjectActive(string name, bool isActive)
    {
        FindRoomObject(name)?.Object.SetActive(isActive);
        ShowFreshness(isAnimated: false);
    }

    private void ShowFreshness(bool isAnimated) =>
        _backdrop.Show((float)_roomObjects.Values.Count(holder => holder.Object.IsActiveItself) / Math.Max(1, _roomObjects.Count), isAnimated);

    private RoomCharacter? PlaceCharacter(
        SceneObject? template, string positionKey, RoomCharacterMasterInfo? position, RoomCharacterPopup.PaddingFlag paddingFlag)
    {
        if (template is null || FindPlace(template.Name, positionKey) is not { } place)
        {
            return null;
        }

        var character = place.PlaceCharacter(position, template);
        character.PopupPaddingFlag = paddingFlag;
        ApplyMasking(character.Object);
        ForgetRemovedCharacters();
        _loadedCharacters.Add(character);
        return character;
    }

    private void ForgetRemovedCharacters() => _loadedCharacters.RemoveAll(static character => !character.IsAlive);

    private void ApplyMasking(SceneObject top)
    {
        var visuals = new List<Visual>();
        top.GetAllBelow(visuals, includesInactive: true);
        visuals.ForEach(visual => visual.Masking = _sortingGroup.IsEnabled ? Masking.VisibleInside : Masking.None);
    }
}
