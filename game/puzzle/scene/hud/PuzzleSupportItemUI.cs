using System.Collections;

namespace Brindlecourt;

/// <summary>An item that the player may take along into the next stage. A tap chooses it, another one leaves it here.</summary>
public sealed class PuzzleSupportItemUI : PuzzleItemUI<PuzzleSupportItemTypes>
{
    private const float TimeUpdateSeconds = 0.25f;

    [FromTemplate] private Image _slotImage = null!;
    [FromTemplate] private Sprite _usualSlotSprite = null!;
    [FromTemplate] private Sprite _pressingSlotSprite = null!;
    [FromTemplate] private Sprite _nonUsableSlotSprite = null!;

    /// <summary>Shows while the item is chosen.</summary>
    [FromTemplate] private SceneObject _counterCheck = null!;

    /// <summary>Shows when the player has none and can get more.</summary>
    [FromTemplate] private SceneObject _addItemIcon = null!;
    [FromTemplate] private SceneObject _infiniteIcon = null!;
    [FromTemplate] private Label _infiniteItemRemainTime = null!;

    private Action<PuzzleSupportItemUI> _nonUsableAction = null!;
    private Action<PuzzleSupportItemUI> _infiniteItemAction = null!;
    private Action _shortItemAction = null!;
    private bool _isInfiniteMode;

    public PuzzleSupportItemTypes SupportItemType { get; private set; }

    /// <summary>Whether the player takes one along, which costs one.</summary>
    public bool IsPressing { get; private set; }

    private static ItemPossessionNumDataAccessor Items => UserDataAccessorManager.ItemPossessionNumDataAccessor;

    private int Num => Items.GetSupportItemNum(SupportItemType);

    /// <param name="nonUsableAction">The player taps it too early.</param>
    /// <param name="infiniteItemAction">The player taps it while it comes along anyway.</param>
    /// <param name="shortItemAction">The player taps it and has none.</param>
    public void Init(
        PuzzleSupportItemTypes supportItemType,
        Action<PuzzleSupportItemUI> nonUsableAction,
        Action<PuzzleSupportItemUI> infiniteItemAction,
        Action shortItemAction)
    {
        Init();
        SupportItemType = supportItemType;
        (_nonUsableAction, _infiniteItemAction, _shortItemAction) = (nonUsableAction, infiniteItemAction, shortItemAction);
        Icon = CommonSpriteProvider.Instance.GetSupportItemSprite(supportItemType);
        UpdateUI();
        if (_isInfiniteMode)
        {
            StartRoutine(UpdateInfiniteItemRemainTime());
        }
    }

    public void UpdateUI()
    {
        _isInfiniteMode = Items.IsInfiniteSupportItemEnabled(SupportItemType);
        UpdateUsable(PuzzleTutorialUtility.GetUsableSupportItemStageNo(SupportItemType));
        _addItemIcon.SetActive(Num < 1 && IsUsable && !_isInfiniteMode);
        _infiniteIcon.SetActive(_isInfiniteMode);
        UpdateNumText();
    }

    public override void OnClick()
    {
        if (!IsUsable)
        {
            _nonUsableAction(this);
        }
        else if (_isInfiniteMode)
        {
            _infiniteItemAction(this);
        }
        else if (Num > 0)
        {
            IsPressing = !IsPressing;
            UpdateNumText();
        }
        else
        {
            _shortItemAction();
        }
    }

    private void UpdateNumText()
    {
        var isChosen = IsUsable && IsPressing && !_isInfiniteMode;
        ShowNum(Num, isShown: !isChosen);
        _counterCheck.SetActive(isChosen);
        _slotImage.Sprite = !IsUsable ? _nonUsableSlotSprite : isChosen || _isInfiniteMode ? _pressingSlotSprite : _usualSlotSprite;
    }

    private IEnumerator UpdateInfiniteItemRemainTime()
    {
        while (Items.CalcRemainInfiniteSupportItem(SupportItemType) is > 0 and var remainSec)
        {
            _infiniteItemRemainTime.Text = StringMasterData.FormatRemainTime(remainSec);
            yield return Wait.Seconds(TimeUpdateSeconds);
        }

        UpdateUI();
    }
}
