namespace Brindlecourt;

/// <summary>Parcels in the Hall: what the makers send to every player.</summary>
public sealed class PresentWindow : BaseWindow<PresentPresenter, PresentView>
{
    public const string TemplatePath = "Prefab/Present/Present";

    public void Show() => Presenter.Show();
}
