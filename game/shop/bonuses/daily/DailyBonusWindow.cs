namespace Brindlecourt;

/// <summary>The Cake Wheel: it turns until the player has seen a film, and then stops on a prize.</summary>
public sealed class DailyBonusWindow : BaseWindow<DailyBonusPresenter, DailyBonusView>
{
    public const string TemplatePath = "Prefab/DailyBonus/DailyBonusWindow";

    public void Show(DailyBonusMasterInfo bonusMaster) => Presenter.Show(bonusMaster);
}
