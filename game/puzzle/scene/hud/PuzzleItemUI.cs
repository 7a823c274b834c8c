using System.Globalization;

namespace Brindlecourt;

/// <summary>The button of an item for the puzzle, with the number that the player has.</summary>
/// <typeparam name="T">The kinds of items among which this one is.</typeparam>
public abstract class PuzzleItemUI<T> : Behaviour
    where T : struct, Enum
{
    [FromTemplate] private Image _itemIcon = null!;
    [FromTemplate] private Color _nonUsableIconColor = Color.White;

    /// <summary>The number as it usually shows, and as it shows while the item is not to be used yet.</summary>
    [FromTemplate] private SceneObject _numTextParent = null!;
    [FromTemplate] private SceneObject _numNotUsableTextParent = null!;
    [FromTemplate] private Label _numText = null!;
    [FromTemplate] private Label _numNotUsableText = null!;

    /// <summary>Whether the player has come far enough for it.</summary>
    protected bool IsUsable { get; private set; }

    protected Sprite? Icon
    {
        set => _itemIcon.Sprite = value;
    }

    public abstract void OnClick();

    protected void Init() => Get<Button>()!.AddSafeClickEvent(OnClick);

    protected void UpdateUsable(int usableStageNo)
    {
        IsUsable = UserDataAccessorManager.PuzzleDataAccessor.CurrentStageNo >= usableStageNo;
        _itemIcon.Color = IsUsable ? Color.White : _nonUsableIconColor;
    }

    /// <param name="isShown">Something else may tell about the item instead.</param>
    protected void ShowNum(int num, bool isShown = true)
    {
        _numTextParent.SetActive(isShown && IsUsable);
        _numNotUsableTextParent.SetActive(!IsUsable);
        _numNotUsableText.Object.SetActive(num > 0);
        _numText.Text = _numNotUsableText.Text = num.ToString(CultureInfo.InvariantCulture);
    }
}
