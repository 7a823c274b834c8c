namespace Brindlecourt;

/// <summary>A dialog that only tells something: its button, a tap beside it and the back key all close it.</summary>
public abstract class OkWindow : DialogBoxBase
{
    [FromTemplate] private Button _okButton = null!;
    [FromTemplate] private TouchBlocker _touchBlocker = null!;

    public override void OnBack() => RemoveFromStack();

    protected override void OnCreate()
    {
        _okButton.AddSafeClickEvent(OnBack);
        _touchBlocker.OnClicked = OnBack;
    }
}
