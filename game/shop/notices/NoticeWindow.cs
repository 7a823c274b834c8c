namespace Brindlecourt;

/// <summary>What the makers have to tell.</summary>
public sealed class NoticeWindow : BaseWindow<NoticePresenter, NoticeView>
{
    public const string TemplatePath = "Prefab/Notice/Notice";

    public void Show() => Presenter.Show();
}
