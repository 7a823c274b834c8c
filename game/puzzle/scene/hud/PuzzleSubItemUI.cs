namespace Brindlecourt;

/// <summary>The button of one tool below the board.</summary>
public sealed class PuzzleSubItemUI : PuzzleItemUI<PuzzleSubItemType>
{
    /// <summary>Shows when the player has none and can get more.</summary>
    [FromTemplate] private SceneObject _addItemIcon = null!;

    private Action<PuzzleSubItemType> _nonUsableAction = null!;
    private PuzzleSubItemType _subItemType;

    public event Action<PuzzleSubItemType>? Clicked;

    /// <summary>The player wants one and has none.</summary>
    public event Action<PuzzleSubItemType>? OnClickedShortItem;

    private int Num => UserDataAccessorManager.ItemPossessionNumDataAccessor.GetSubItemNum(_subItemType);

    /// <param name="nonUsableAction">The player taps it too early.</param>
    public void Init(PuzzleSubItemType subItemType, Action<PuzzleSubItemType> nonUsableAction)
    {
        Init();
        (_subItemType, _nonUsableAction) = (subItemType, nonUsableAction);
        Icon = CommonSpriteProvider.Instance.GetSubItemSprite(subItemType);
        UpdateUI();
    }

    public void UpdateUI()
    {
        UpdateUsable(PuzzleTutorialUtility.GetUsableSubItemStageNo(_subItemType));
        _addItemIcon.SetActive(IsUsable && Num < 1);
        ShowNum(Num, isShown: Num > 0);
    }

    public override void OnClick() => (!IsUsable ? _nonUsableAction : Num < 1 ? OnClickedShortItem : Clicked)?.Invoke(_subItemType);
}
