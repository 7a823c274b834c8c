namespace Brindlecourt.Tests;

public sealed class UserNameInputTests : IDisposable
{
    private readonly TestMenu _menu = new();

    public void Dispose() => _menu.Dispose();

    [Theory]
    [InlineData(" Nell ", " Nell ")]
    [InlineData("はりねずみ執事", "はりねずみ執事")]
    [InlineData("Ro🐦llo", "Rollo")]
    [InlineData("Lady Brindle of the Court", "Lady Brindle")]
    public void Typed_and_pasted_names_pass_the_same_check_and_are_kept_untrimmed(string written, string kept)
    {
        Open();
        _menu.Write("InputField", written);
        Assert.Equal(kept, _menu.TextOf("InputField"));

        _menu.Write("InputField", "");
        Clipboard.Text = written + "\n";
        Keys.Press(Key.Paste);
        _menu.Game.World.Step();
        _menu.Press("OkButton");
        Assert.Null(_menu.Top);
        Assert.Equal(kept, TestMenu.Profile.UserName);
    }

    [Theory]
    [InlineData("", "UI_DIALOG_ERROR_INPUT_NAME_LENGTH")]
    [InlineData(" 　 ", "UI_DIALOG_ERROR_INPUT_NAME_LENGTH")]
    [InlineData("xBULLSHITx", "UI_DIALOG_ERROR_INPUT_NAME_INHIVITED_WORD")]
    public void A_refused_name_stays_in_the_window(string name, string dialog)
    {
        Open();
        _menu.Write("InputField", name);
        _menu.Press("OkButton");
        _menu.AssertDialog(dialog);

        _menu.Press("OkButton");
        Assert.Equal(name, _menu.TextOf("InputField"));
        Assert.Equal("", TestMenu.Profile.UserName);
    }

    [Fact]
    public void The_keyboard_alone_gives_a_name()
    {
        Open();
        Keys.Type("Jo");
        Keys.Press(Key.Enter);
        _menu.Game.World.Run(1);
        Assert.Null(_menu.Top);
        Assert.Equal("Jo", TestMenu.Profile.UserName);
    }

    [Fact]
    public void Typing_goes_into_the_line_wherever_one_has_clicked()
    {
        Open();
        _menu.Write("InputField", "Nell");
        _menu.Game.World.Tap(_menu.Part("Question"));
        _menu.Game.World.Step();
        Keys.Press(Key.SelectAll);
        _menu.Game.World.Step();
        Keys.Type("Jo");
        _menu.Game.World.Step();
        Assert.Equal("Jo", _menu.TextOf("InputField"));
    }

    [Fact]
    public void A_stored_name_beyond_the_limit_is_accepted()
    {
        TestMenu.Profile.UpdateUserName("Lady Brindle of the Court");
        Open();
        _menu.Press("OkButton");
        Assert.Null(_menu.Top);
        Assert.Equal("Lady Brindle of the Court", TestMenu.Profile.UserName);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_name_closes_the_window_of_a_story(bool isOfStory)
    {
        Action[] waysOut = [() => _menu.Game.Tap(0, -600), _menu.Game.PressBack, () => _menu.Game.World.Tap(_menu.Part("CancelButton"))];
        foreach (var leave in waysOut.SkipLast(isOfStory ? 1 : 0))
        {
            var window = Open();
            if (isOfStory)
            {
                window.HideCancel();
            }

            Assert.Equal(!isOfStory, _menu.Part("CancelButton").IsActive);
            Keys.Compose("たろう");
            leave();
            Assert.Equal(isOfStory, _menu.Top == window);
            _menu.Game.World.Run(0.5);
        }

        Assert.Equal("", TestMenu.Profile.UserName);
    }

    [Fact]
    public void The_server_hears_of_the_name_only_after_a_login_in_this_run()
    {
        _menu.Game.LogIn();
        Open();
        _menu.Press("OkButton");
        Assert.Equal("Traveller", TestMenu.Profile.UserName);

        _menu.Restart();
        Open();
        _menu.Press("OkButton");
        Assert.Single(_menu.Server.Requests, "users/name");
    }

    private UserNameInputWindow Open() => _menu.Open<UserNameInputWindow>("ChangeUserName");
}
