namespace Brindlecourt.Tests;

public sealed class DialogBoxTests : IDisposable
{
    private readonly TestScene _scene = new();
    private readonly List<string> _heard = [];

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void An_answer_is_heard_when_the_dialog_has_closed()
    {
        var dialog = OpenOkCancel();
        _scene.World.Run(1);
        _scene.Tap(dialog.Object.Find("Panel/OkButton")!);
        Assert.True(dialog is { IsOkPushed: true, IsClosed: true });
        Assert.Empty(_heard);

        dialog.OnCancelPushed();
        _scene.World.Run(1);
        Assert.Equal(["ok"], _heard);
        Assert.Equal((false, false), (dialog.IsCancelPushed, dialog.IsAlive));
    }

    [Fact]
    public void An_answer_cuts_the_opening_short()
    {
        var dialog = OpenOkCancel();
        dialog.OnAfterOpenAnimation += () => _heard.Add("opened");
        _scene.World.Step();
        dialog.OnCancelPushed();
        Assert.Equal(["opened"], _heard);

        _scene.World.Run(1);
        Assert.Equal(["opened", "cancel"], _heard);
    }

    [Fact]
    public void The_back_key_cancels_where_it_can_and_confirms_otherwise()
    {
        var closed = OpenOkCancel();
        var stubborn = OpenOk();
        stubborn.CanInvokeOkByBackKey = false;
        OpenOk();
        Press(times: 2);
        Assert.Equal(["ok"], _heard);

        stubborn.Close();
        Press(times: 1);
        Assert.Equal(["ok", "cancel"], _heard);
        Assert.False(closed.IsAlive);
        Assert.Equal(0, _scene.Presenter.BackCount);

        Press(times: 1);
        Assert.Equal(1, _scene.Presenter.BackCount);
    }

    [Fact]
    public void Enter_says_yes_to_the_dialog_on_top_unless_only_a_click_may()
    {
        OpenOkCancel().IgnoreEnter();
        OpenOk();
        for (var i = 0; i < 2; i++)
        {
            _scene.World.Run(1);
            Keys.Press(Key.Enter);
            _scene.World.Run(1);
            Assert.Equal(["ok"], _heard);
        }
    }

    [Fact]
    public void The_ribbon_shows_with_a_title_only()
    {
        Assert.False(OpenOk().Object.Find("Panel/TitleFrame")!.IsActive);
        Assert.True(OpenOkCancel().Object.Find("Panel/TitleFrame")!.IsActive);
    }

    private DialogBox OpenOk() => _scene.Presenter.OpenDialogOk("Tea?", () => _heard.Add("ok"));

    private DialogBox OpenOkCancel() =>
        _scene.Presenter.OpenDialogOkCancel("Tea", "With milk?", () => _heard.Add("ok"), () => _heard.Add("cancel"));

    private void Press(int times)
    {
        for (; times > 0; times--)
        {
            _scene.PressBack();
            _scene.World.Run(1);
        }
    }
}
