namespace Brindlecourt;

/// <summary>The three tools below the board.</summary>
public sealed class PuzzleSubItemView : PuzzleItemUIView
{
    /// <summary>One for each kind, in the order of the kinds.</summary>
    [FromTemplate] private PuzzleSubItemUI[] _uiList = [];

    public void Init(Action<PuzzleSubItemType> onClicked, Action<PuzzleSubItemType> onClickedShortItem)
    {
        foreach (var (ui, subItemType) in _uiList.Zip(Enum.GetValues<PuzzleSubItemType>()))
        {
            ui.Init(subItemType, ShowNonUsableSubItemPopup);
            ui.Clicked += onClicked;
            ui.OnClickedShortItem += onClickedShortItem;
        }
    }

    public void UpdateUI() => Array.ForEach(_uiList, static ui => ui.UpdateUI());

    public PuzzleSubItemUI GetUI(PuzzleSubItemType subItemType) => _uiList[(int)subItemType];

    private void ShowNonUsableSubItemPopup(PuzzleSubItemType subItemType) =>
        ShowNonUsableItemPopup(PuzzleTutorialUtility.GetUsableSubItemStageNo(subItemType), GetUI(subItemType).Object.Position.X);
}
