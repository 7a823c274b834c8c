namespace Brindlecourt.Tests;

public sealed class StoryCommandTests
{
    [Theory]
    [InlineData("", "")]
    [InlineData("a]b><b>c[Wait=2]", "a]b> | tag <b> | c | wait 2")]
    [InlineData("[][,][dance]", "nothing | nothing | nothing")]
    [InlineData("a<b", "a | tag <b")]
    [InlineData("[ wait =1=2", "wait 1")]
    [InlineData("[wait=3,wait=abc][wait=-1]", "wait 3 | wait 0")]
    [InlineData("[se=a,volume,PITCH=2,se=]", "se a 0 2")]
    [InlineData("[text_speed][text_speed=Low][text_speed=h][text_speed=0][text_speed=x]", "0.015 | 0.5 | 0.01 | 0 | 0.015")]
    [InlineData("[bgm_fade_out][bgm_fade_out=abc]", "fade 1 | fade 0")]
    [InlineData("[select,text1=A,text2=B,jump=x,text3=C,jump=y]", "A>x B>y")]
    [InlineData("[character_move=RIGHT][character_move=right,direction=right][character_move]", "Right Left | Right Right | Left Left")]
    [InlineData("[overlay,end_alpha=0.5,end_color=white]", "#00000000 #FFFFFFFF")]
    [InlineData("[overlay,start_color=#FF0000,start_alpha=0,end_color=x]", "#FF000000 #00000000")]
    [InlineData("[object=a,delete=false][object=a]", "delete True | delete False")]
    [InlineData("[character_name=a,override=no][character_name=a,name=N]", "name False | name True")]
    public void A_body_is_read_whatever_is_wrong_with_it(string body, string read) =>
        Assert.Equal(read, string.Join(" | ", StoryCommandParser.Parse(body).Select(Describe)));

    [Fact]
    public void Each_tick_types_a_letter_and_every_open_tag_is_closed()
    {
        var page = new StoryCommandQueue(new StoryMessageBroker());
        page.Load("ab<b>cd</b>");
        var shown = new List<string>();
        while (!page.IsEmpty)
        {
            page.Tick();
            shown.Add(page.GetMessage());
        }

        Assert.Equal(["a<b></b>", "ab<b>c</b>", "ab<b>cd</b>"], shown);
    }

    private static string Describe(IStoryCommand command) => command switch
    {
        StoryTextCommand text => text.Text,
        StoryTextTagCommand tag => $"tag {tag.Tag}",
        StoryNullCommand => "nothing",
        StoryWaitCommand wait => $"wait {wait.Duration}",
        StorySeCommand sound => $"se {sound.SeName} {sound.Volume} {sound.Pitch}",
        StoryTextSpeedCommand speed => $"{speed.Interval}",
        StoryBgmFadeOutCommand fade => $"fade {fade.Duration}",
        StorySelectCommand select => string.Join(' ', select.Selections.Select(choice => $"{choice.TextKey}>{choice.JumpTargetKey}")),
        StoryCommandCharacterMove move => $"{move.MoveCharacter} {move.MoveDirection}",
        StoryOverlayCommand overlay => $"{overlay.StartColor} {overlay.EndColor}",
        StoryObjectCommand thing => $"delete {thing.Delete}",
        StoryCharacterNameCommand name => $"name {name.IsOverridden}",
        _ => command.GetType().Name,
    };
}
