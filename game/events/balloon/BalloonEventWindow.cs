namespace Brindlecourt;

/// <summary>The climb from the lawn into the clouds.</summary>
public sealed class BalloonEventWindow : BaseWindow<BalloonEventPresenter, BalloonEventView>
{
    public const string TemplatePath = "Prefab/BalloonEvent/BalloonEventWindow";

    public void Show() => Presenter.Show();
}
