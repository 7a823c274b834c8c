namespace Brindlecourt;

/// <summary>The Teacup Tower: what each step brings, and on which the player stands.</summary>
public sealed class ContinuousClearEventWindow : DialogBoxBase
{
    public const string TemplatePath = "Prefab/ContinuousClear/ContinuousClearEventWindow";

    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Label _description = null!;
    [FromTemplate] private RemainTimeText _remainTime = null!;
    [FromTemplate] private TouchBlocker _blocker = null!;
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private Button _playButton = null!;
    [FromTemplate] private Label _clearCount = null!;
    [FromTemplate] private ContinuousClearBonusIconContainerLayout[] _containerLayouts = [];

    public Action? OnPlay { get; set; }

    protected override void OnCreate()
    {
        _closeButton.AddSafeClickEvent(Close);
        _blocker.OnClicked = Close;
        _playButton.AddSafeClickEvent(() => OnPlay?.Invoke());
    }

    public void Show(ContinuousClearEventMasterInfo eventMaster, int currentClearCount)
    {
        _title.Text = StringMasterData.Get(eventMaster.TitleKey ?? "");
        _description.Text = StringMasterData.Get(eventMaster.DescriptionKey ?? "");
        _clearCount.Text = $"{currentClearCount}";
        _remainTime.UpdateFinishedTime(eventMaster.FinishedAt);
        var bonuses = MasterDataAccessor.ContinuousClearBonus.GetGroup(eventMaster.BonusGroupId);
        foreach (var layout in _containerLayouts)
        {
            layout.Object.SetActive(layout.ContainerSize == bonuses.Count);
            if (layout.Object.IsActiveItself)
            {
                layout.UpdateContainer(bonuses, currentClearCount);
            }
        }
    }

    public void Close() => RemoveFromStack();

    public override void OnBack() => Close();
}
