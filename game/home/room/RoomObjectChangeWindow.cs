/*
 * Lets the player try the looks of one piece of furniture and then keep or cancel them. Show binds
 * the window to a holder, fills the buttons from its icons and looks for a place for the panel. A
 * choice is only reported through OnVariationChanged; swapping the look, and putting it back after
 * OnCancel, is up to whoever sets these callbacks. Both ways out do nothing while the window is
 * animating.
 */
namespace Brindlecourt;

/// <summary>Offers the looks of a piece of furniture, from a place where it does not hide that piece.</summary>
public sealed class RoomObjectChangeWindow : DialogBoxBase
{
    [FromTemplate] private Button[] _variationButtons = [];
    [FromTemplate] private Image[] _variationIcons = [];
    [FromTemplate] private SceneObject[] _selectingFrames = [];
    [FromTemplate] private Area _buttonContainer = null!;
    [FromTemplate] private SceneObject _buttonContainerTop = null!;
    [FromTemplate] private SceneObject _buttonContainerBottom = null!;
    [FromTemplate] private int _intersectionCheckStride = 50;
    [FromTemplate] private Button _okButton = null!;
    [FromTemplate] private Button _cancelButton = null!;
    [FromTemplate] private Label _title = null!;
    [FromTemplate] private TouchBlocker _touchBlocker = null!;

    private RoomObjectHolder? _selectingObjectHolder;

    public Action? OnOk { get; set; }

    public Action? OnCancel { get; set; }

    public Action<RoomObjectHolder, int>? OnVariationChanged { get; set; }

    public bool IsCancellable
    {
        get => _cancelButton.Object.IsActiveItself;
        set => _cancelButton.Object.SetActive(value);
    }

    protected override void OnCreate()
    {
        foreach (var (index, button) in _variationButtons.Index())
        {
            button.AddSafeClickEvent(() => Choose(index));
        }

        // No frame has the index -1, so nothing is marked until Show knows the current look.
        Select(-1);
        _okButton.AddSafeClickEvent(OnOkClicked);
        _cancelButton.AddSafeClickEvent(OnCancelClicked);
    }

    /// <param name="enableTouchOutside">Whether a tap beside the panel keeps the look too.</param>
    public void Show(RoomObjectHolder holder, bool enableTouchOutside)
    {
        foreach (var (index, icon) in _variationIcons.Index())
        {
            // An index without a look gives no icon, and its button is hidden. There must be at
            // least as many buttons as icons.
            icon.Sprite = holder.GetRoomObjectIcon(index);
            _variationButtons[index].Object.SetActive(icon.Sprite is not null);
        }

        _selectingObjectHolder = holder;
        _title.Text = StringMasterData.Get(holder.NameKey);
        UpdatePreferPosition(holder);
        Select(holder.CurrentIndex);
        _touchBlocker.OnClicked = enableTouchOutside ? OnOkClicked : null;
    }

    public void Select(int index)
    {
        foreach (var (i, frame) in _selectingFrames.Index())
        {
            frame.SetActive(i == index);
        }
    }

    /// <summary>Keeps the look that is shown, also where cancelling is not offered.</summary>
    public override void OnBack() => OnOkClicked();

    public void OnOkClicked()
    {
        if (!IsAnimating)
        {
            // Plays on the look that the holder shows now, so the chosen one must have been
            // swapped in before.
            _selectingObjectHolder?.PlayChangeOkAnimation();
            RemoveFromStack();
            OnOk?.Invoke();
        }
    }

    public void OnCancelClicked()
    {
        // Checked here as well, because this method is public and can be called without the
        // button.
        if (IsCancellable && !IsAnimating)
        {
            RemoveFromStack();
            OnCancel?.Invoke();
        }
    }

    private void Choose(int index)
    {
        if (_selectingObjectHolder is { } holder)
        {
            OnVariationChanged?.Invoke(holder, index);
            Select(index);
        }
    }

    /// <summary>
    /// The free place that is closest below the furniture, or else the lowest one above it, or else the lowest of all. The title on the
    /// panel's edge must not lie over the furniture either.
    /// </summary>
    private void UpdatePreferPosition(RoomObjectHolder holder)
    {
        var panel = _buttonContainer.Object;
        // The lowest place is the fallback if no other is free. The largest float as distance lets
        // the first free place win, whichever side it is on.
        var (best, bestDistance) = (_buttonContainerBottom.LocalPosition, float.MaxValue);
        var hits = new List<Collider>();
        for (var place = best; place.Y < _buttonContainerTop.LocalPosition.Y; place.Y += _intersectionCheckStride)
        {
            // The panel is really moved for each try, since its corners in the world follow from
            // its position. The last line of the method therefore has to set the final place.
            panel.LocalPosition = place;
            var top = _title.Object.ToWorld(_title.Object.Area!.Rectangle.Max).Y;
            var box = Rect.Between(panel.ToWorld(_buttonContainer.Rectangle.Min), panel.ToWorld(_buttonContainer.Rectangle.Max) with { Y = top });
            Collider.FindIn(box, hits);
            // Negative below the furniture, positive above. With free places at -300, -250 and
            // 150, -300 is taken first, then -250 as the closer one; 150 loses, because -250 is
            // not greater than it. If only 150 and 200 are free, 150 stays.
            var distance = box.Center.Y - holder.Object.Position.Y;
            var isBetter = distance < 0f ? MathF.Abs(bestDistance) > -distance : bestDistance > distance;
            if (isBetter && !hits.Exists(hit => hit.Object.GetAbove<RoomObjectHolder>() == holder))
            {
                (best, bestDistance) = (place, distance);
            }
        }

        panel.LocalPosition = best;
    }
}
