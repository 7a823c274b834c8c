namespace Brindlecourt;

/// <summary>Takes the id and the code of another machine, and moves its progress in.</summary>
public sealed class DeviceMigrationInputWindow : BaseWindow<DeviceMigrationInputPresenter, DeviceMigrationInputView>
{
    public void Show() => View.BeginWriting();
}
