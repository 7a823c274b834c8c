namespace Brindlecourt;

/// <summary>Where the player picks the portrait, and the name, that others see in the rankings.</summary>
public sealed class ProfileEditWindow : BaseWindow<ProfileEditPresenter, ProfileEditView>
{
    public const string TemplatePath = "Prefab/Common/ProfileEditWindow";

    public void Show() => Presenter.Show();
}
