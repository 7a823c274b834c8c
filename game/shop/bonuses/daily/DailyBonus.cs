/*
 * Register wires the home button and sets its state; a tap runs OnOpenDailyBonus, and closing the
 * window sets the button again.
 */
namespace Brindlecourt;

/// <summary>The Cake Wheel behind its button, which wakes when the wheel is ready.</summary>
public sealed class DailyBonus : HomeAttraction
{
    private static DailyBonusDataAccessor Data => UserDataAccessorManager.DailyBonusDataAccessor;

    public override void Register(HomePresenter home)
    {
        home.GetButton<DailyBonusButton>().OnClicked = home.Validated(() => OnOpenDailyBonus(home));
        UpdateDailyBonusButton(home);
    }

    public static void OnOpenDailyBonus(HomePresenter home)
    {
        var now = ServerTime.UnixTimeNow;
        // A visible button does not prove that the wheel is ready, so all is checked again. If the
        // next time is 5000, a tap at 4999 does nothing and one at 5000 opens.
        if (MasterDataAccessor.DailyBonusMasterData.GetCurrentBonus(now) is not { } bonus
            || !Data.CanOpenBonus(now)
            || now < Data.CalcNextReceivableTime())
        {
            return;
        }

        var window = home.HideUiFor(home.PushCanvasTemplate<DailyBonusWindow>(DailyBonusWindow.TemplatePath));
        window.Show(bonus);
        window.OnAfterCloseAnimation += () => UpdateDailyBonusButton(home);
        window.OnAfterCloseAnimation += home.PlayBgm;
    }

    private static void UpdateDailyBonusButton(HomePresenter home)
    {
        var button = home.GetButton<DailyBonusButton>();
        // CanOpenBonus ignores the cool-down, so the button stays in sight while it counts down.
        button.Object.SetActive(Data.CanOpenBonus(ServerTime.UnixTimeNow));
        if (button.IsActive)
        {
            button.UpdateActivateTime(Data.CalcNextReceivableTime());
        }
    }
}
