namespace Brindlecourt;

/// <summary>The Morning Tray: a card for each day in a row, and a bar with parcels for all days on which the player came.</summary>
public sealed class LoginBonusWindow : BaseWindow<LoginBonusPresenter, LoginBonusView>
{
    public const string TemplatePath = "Prefab/LoginBonus/LoginBonusWindow";

    public void Show(LoginBonusMasterInfo? bonusMaster) => Presenter.Show(bonusMaster);
}
