namespace Brindlecourt;

/// <summary>What the player may take along into the next stage.</summary>
public sealed class PuzzleSupportItemUIView : PuzzleItemUIView
{
    [FromTemplate] private Label _supportItemNameText = null!;

    /// <summary>One for each kind, in the order of the kinds.</summary>
    [FromTemplate] private PuzzleSupportItemUI[] _uiList = [];

    /// <summary>The player wants one and has none. The start windows offer to sell some.</summary>
    public event Action<PuzzleSupportItemTypes>? OnClickedItemShort;

    public void UpdateUI() => Array.ForEach(_uiList, static ui => ui.UpdateUI());

    public PuzzleSupportItemUI GetUI(PuzzleSupportItemTypes supportItemType) => _uiList.First(ui => ui.SupportItemType == supportItemType);

    /// <summary>What is chosen now stays chosen.</summary>
    public void FixPressingUI() => Array.ForEach(_uiList, static ui => ui.Get<Button>()!.IsEnabled = !ui.IsPressing);

    /// <summary>All that the player has chosen; 0 when that is nothing.</summary>
    public PuzzleSupportItemTypes GetSelectedSupportItemType() => _uiList
        .Where(static ui => ui.IsPressing)
        .Aggregate(default(PuzzleSupportItemTypes), static (all, ui) => all | ui.SupportItemType);

    protected override void OnCreate()
    {
        base.OnCreate();
        _supportItemNameText.Text = StringMasterData.Get("UI_SUPPORT_ITEM");
        foreach (var (ui, supportItemType) in _uiList.Zip(EnumUtility.GetAllInList<PuzzleSupportItemTypes>()))
        {
            ui.Init(supportItemType, ShowNonUsablePopup, ShowInfinitePopup, () => OnClickedItemShort?.Invoke(supportItemType));
        }
    }

    private void ShowNonUsablePopup(PuzzleSupportItemUI ui) =>
        ShowNonUsableItemPopup(PuzzleTutorialUtility.GetUsableSupportItemStageNo(ui.SupportItemType), ui.Object.Position.X);

    private void ShowInfinitePopup(PuzzleSupportItemUI ui) => ShowInfiniteItemPopup(ui.Object.Position.X);
}
