/*
 * Holds the looks of one piece of furniture and passes calls on to them. ShowVariation picks the
 * current look; animations go to that one alone, while sprites, colliders and particle shapes are
 * set on the hidden looks too, so that they are ready when they are shown. An index outside the
 * looks is tolerated: there is then no current look, and animations are skipped.
 */
namespace Brindlecourt;

/// <summary>A piece of furniture with its looks, of which one shows. Stories and the save know it by its object's name.</summary>
public sealed class RoomObjectHolder : Behaviour
{
    /// <summary>
    /// The position in this array is the variation number that the save and the change window use.
    /// </summary>
    [FromTemplate] private RoomObjectViewBase[] _roomObjects = [];
    [FromTemplate] private int _currentIndex;

    public int CurrentIndex => _currentIndex;

    /// <summary>Of the text that names it.</summary>
    public string NameKey => $"RoomObject_{Object.GetAbove<RoomAssetView>()!.Object.Name}_{Object.Name}";

    public RoomObjectViewBase? CurrentRoomObject => _roomObjects.ElementAtOrDefault(_currentIndex);

    /// <summary>
    /// Null for no view, for a view without a parent, and where no holder lies above.
    /// </summary>
    public static RoomObjectHolder? GetHolder(RoomObjectViewBase? view) => view?.Object.Parent?.GetAbove<RoomObjectHolder>();

    /// <summary>False when it has no such look.</summary>
    public bool ShowVariation(int index)
    {
        // Checked before anything changes, so a number that does not fit leaves the present look
        // in place.
        if (index < 0 || index >= _roomObjects.Length)
        {
            return false;
        }

        _currentIndex = index;
        foreach (var look in _roomObjects)
        {
            // With three looks and index 1, looks 0 and 2 are hidden and look 1 is shown.
            if (look == _roomObjects[index])
            {
                look.OnShown();
            }
            else
            {
                look.OnHidden();
            }
        }

        return true;
    }

    public void PlayPlacedAnimation(Action? onFinished)
    {
        if (CurrentRoomObject is { } look)
        {
            look.PlayPlacedAnimation(onFinished);
        }
        else
        {
            // Without a look there is nothing to wait for, but the caller still has to be told, or
            // whatever follows the animation would not happen.
            onFinished?.Invoke();
        }
    }

    public void PlayClickedAnimation() => CurrentRoomObject?.PlayClickedAnimation();

    public void PlayChangedAnimation() => CurrentRoomObject?.PlayChangedAnimation();

    public void PlayChangeOkAnimation() => CurrentRoomObject?.PlayChangeOkAnimation();

    /// <summary>
    /// Null beyond the last look, which is how the change window knows which buttons to hide.
    /// </summary>
    public Sprite? GetRoomObjectIcon(int index) => _roomObjects.ElementAtOrDefault(index)?.RoomObjectIcon;

    public void UpdateParticleSpriteShape() => Array.ForEach(_roomObjects, static look => look.UpdateParticleSpriteShape());

    public void UpdateCollider(bool isEnabled) => Array.ForEach(_roomObjects, look => look.UpdateCollider(isEnabled));

    public void LoadSprite(SpriteAtlas atlas) => Array.ForEach(_roomObjects, look => look.LoadSprite(atlas));
}
