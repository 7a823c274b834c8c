/*
 * Records that the player agrees to the terms, and opens their web page on request. OnCreate
 * connects the two buttons. Agreeing stores the version and removes the dialog, while opening the
 * page leaves it standing.
 */
namespace Brindlecourt;

/// <summary>Asks the player to agree to the terms. There is no other way past it.</summary>
public sealed class TermsOfServiceConfirmDialog : DialogBoxBase
{
    [FromTemplate] private Button _agreeButton = null!;
    [FromTemplate] private Button _openTermsOfServiceButton = null!;

    public static int CurrentVersion => MasterDataAccessor.ConstMasterData.GetConstInt("terms_of_service_version", 0);

    public static void OpenTerms() => WebPage.Open(MasterDataAccessor.ConstMasterData.GetConstString("terms_of_service_url"));

    protected override void OnCreate()
    {
        _agreeButton.AddSafeClickEvent(Agree);
        _openTermsOfServiceButton.AddSafeClickEvent(OpenTerms);
    }

    private void Agree()
    {
        // The version is stored, not a mere yes, so that agreement to older terms can be told from
        // agreement to newer ones.
        UserDataAccessorManager.ProfileDataAccessor.UpdateConfirmedTermsOfServiceVersion(CurrentVersion);
        RemoveFromStack();
    }
}
