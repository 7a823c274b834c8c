namespace Brindlecourt;

/// <summary>The tool in the player's hand: what it is, what it does, and the cells that it can act on.</summary>
public sealed class PuzzleUsingSubItemView : Behaviour
{
    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private Image _subItemIcon = null!;
    [FromTemplate] private Label _subItemNameText = null!;
    [FromTemplate] private Label _subItemDescriptionText = null!;
    [FromTemplate] private SpriteMask _stageMask = null!;
    [FromTemplate] private Button _closeButton = null!;

    private PuzzleStage _stage = null!;
    private PuzzleSubItemType _subItemType;
    private bool _wasWorking;

    /// <summary>The tool of a lesson cannot be put away: it has to be used.</summary>
    public bool IsTutorial { get; set; }

    public void Init(PuzzleStage stage, Action onCloseClicked)
    {
        _stage = stage;
        _closeButton.AddSafeClickEvent(onCloseClicked);
    }

    public void Show(PuzzleSubItemType subItemType)
    {
        var (nameKey, descriptionKey) = subItemType switch
        {
            PuzzleSubItemType.EraseOnePiece => ("UI_SUB_ITEM_ERASE_ONE_PIECE_NAME", "UI_SUB_ITEM_ERASE_ONE_PIECE_DESCRIPTION"),
            PuzzleSubItemType.EraseCrossPieces => ("UI_SUB_ITEM_ERASE_CROSS_PIECE_NAME", "UI_SUB_ITEM_ERASE_CROSS_PIECE_DESCRIPTION"),
            _ => ("UI_SUB_ITEM_SWAP_PIECE_NAME", "UI_SUB_ITEM_SWAP_PIECE_DESCRIPTION"),
        };
        _subItemType = subItemType;
        Object.SetActive(true);
        _stageMask.Object.SetActive(true);
        _subItemIcon.Sprite = CommonSpriteProvider.Instance.GetSubItemSprite(subItemType);
        _subItemNameText.Text = StringMasterData.Get(nameKey);
        _subItemDescriptionText.Text = StringMasterData.Get(descriptionKey);
        _closeButton.Object.SetActive(!IsTutorial);
        _animator.Play(AnimationKey.SHOW);
        CreateMask();
    }

    public void Hide()
    {
        Object.SetActive(false);
        _stageMask.Object.SetActive(false);
    }

    // Cells that were busy when the tool was taken up light up when the board has come to rest.
    protected override void OnUpdate()
    {
        if (_stage.IsWorking())
        {
            _wasWorking = true;
        }
        else if (_wasWorking)
        {
            CreateMask();
        }
    }

    private void CreateMask()
    {
        _wasWorking = _stage.IsWorking();
        PuzzleStageMaskCreator.Create(_stageMask, _stage, slot => PuzzleSubItemPlayer.CanUseSlot(slot, _subItemType));
    }
}
