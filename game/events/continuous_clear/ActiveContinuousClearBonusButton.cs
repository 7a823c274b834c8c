namespace Brindlecourt;

/// <summary>A tower under the start window. It goes when its event ends.</summary>
public sealed class ActiveContinuousClearBonusButton : Behaviour
{
    public const string TemplatePath = "Prefab/ContinuousClear/ActiveContinuousClearBonusButton";

    [FromTemplate] private Button _button = null!;
    [FromTemplate] private Label _clearCount = null!;
    [FromTemplate] private Label _remainTime = null!;
    [FromTemplate] private ActiveContinuousClearBonusContainer _bonusContainer = null!;

    public Action? OnClicked { get; set; }

    protected override void OnCreate() => _button.AddSafeClickEvent(() => OnClicked?.Invoke());

    public void Initialize(ContinuousClearEventMasterInfo eventMaster, int clearCount)
    {
        _clearCount.Text = $"{clearCount}";
        _bonusContainer.UpdateIcons(eventMaster, clearCount);
        StartRoutine(RefreshTimer.Repeat(() => UpdateRemainSec(eventMaster.FinishedAt - ServerTime.UnixTimeNow)));
    }

    private void UpdateRemainSec(int remainSec)
    {
        _remainTime.Text = StringMasterData.FormatRemainTime(remainSec);
        if (remainSec < 1)
        {
            Object.Destroy();
        }
    }
}
