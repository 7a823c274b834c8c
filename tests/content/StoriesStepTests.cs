/*
 * Feeds StoriesStep.Read with stories of one room and checks the problems it tells and the rows it
 * makes. Texts are written on one line with '|' for line breaks, and the helper Read splits them
 * and opens up the short form 'say'. The room needs a scene for each of its rows, so the tests
 * write hall01 themselves and add plain scenes for the others. Names such as Rollo or Knock must
 * exist in the game's content, or the cases fail for another reason.
 */
using Brindlecourt.Content;

namespace Brindlecourt.Tests;

/// <summary>Scenes of the hall, read against the game's own content.</summary>
public sealed class StoriesStepTests
{
    // Lines 1 to 6. A case begins in line 7; '|' ends a line, and "say" is a page with the same words in both languages.
    private const string Opening = "scene hall01|left Rollo|right Tamblin|Tamblin|ja はい|en Yes|";
    /// <summary>
    /// The change of the room that a scene has to contain once. It begins with '|' so that it can
    /// be put behind any line.
    /// </summary>
    private const string Change = "|do [room_object]";

    /// <summary>
    /// Leaves out 1, the scene under test. Each of the others opens with a page of [next], because
    /// hall00 may not begin with the change of the room.
    /// </summary>
    private static readonly string Others = string.Concat("023456".Select(number => $"|scene hall0{number}|do [next]{Change}"));

    [Theory]
    [InlineData("say [dance]", 8, "no command [dance]")]
    [InlineData("say [se=Knock,loud=2]", 8, "no parameter 'loud'")]
    [InlineData("say [user_name=x]", 8, "takes no value")]
    [InlineData("say [wait=long]", 8, "needs a number")]
    [InlineData("say [shake,room=no]", 8, "needs true or false")]
    [InlineData("say [character_move=center]", 8, "needs right or left")]
    [InlineData("say [overlay,end_color=plum]", 8, "black, white or a colour")]
    [InlineData("say <i>So</i>", 8, "A tag is")]
    [InlineData("say So [wait=1", 8, "bracket")]
    [InlineData("say [se=DoorSlam]", 8, "no sound 'DoorSlam'")]
    [InlineData("say [goto=cellar]", 8, "no room 'cellar'")]
    [InlineData("say [object=a,asset=Ghost]", 8, "no template 'Prefab/Story/Ghost'")]
    [InlineData("say [object=a,asset=BellPullOnNail,animation=Dance]", 8, "no animation 'Dance'")]
    [InlineData("say [ui_animation=Dance]", 8, "no animation 'Dance'")]
    [InlineData("say [room_character=Tamblin,position=roof]", 8, "no place 'roof'")]
    [InlineData("say [character_name=Tambourine,name=x]", 8, "stands nowhere")]
    [InlineData("say [select,text1=NOTHING,jump1=on]|label on|say a", 8, "no text 'NOTHING'")]
    [InlineData("say [select,text1=STORY_CHOICE_KNOCK]", 8, "whole pairs")]
    [InlineData("say [select,text1=STORY_CHOICE_KNOCK,jump1=on,jump2=on]|label on|say a", 8, "whole pairs")]
    [InlineData("label back|do [jump=back]", 8, "only go forward")]
    [InlineData("say So.[jump=on]|label on|say a", 8, "Nobody could read")]
    [InlineData("do [next][se=Knock]", 7, "last thing on its page")]
    [InlineData("do Hello", 7, "without words")]
    [InlineData("narrator|ja [se=Knock]あ|en [se=Wind]a", 9, "same commands")]
    [InlineData("narrator|ja あ", 7, "lacks its line 'en'")]
    [InlineData("narrator|en a|ja あいうえおあいうえおあいうえおあいうえおあいうえおあいうえおあいうえおあいうえおあいうえおあいうえおあいうえお", 9, "55 letters")]
    [InlineData("Tamblin salute|ja あ|en a", 7, "no gesture 'salute'")]
    [InlineData("do [next]|with Rollo face_cross", 8, "no face 'face_cross'")]
    [InlineData("Jamb|ja あ|en a", 7, "stands nowhere")]
    [InlineData("center Ghost|say a|say b", 7, "no figure 'Ghost'")]
    [InlineData("center Jamb|say a", 7, "download_character_keys")]
    [InlineData("center Rollo|say a", 7, "two places")]
    [InlineData("music Polka|say a", 7, "no music 'Polka'")]
    [InlineData("music Attic|say a", 7, "download_bgm_keys")]
    [InlineData("music fadeout|say a", 7, "stay silent")]
    [InlineData("background hall", 7, "black, white or none")]
    [InlineData("stage left Rollo", 7, "A line is")]
    public void A_mistake_is_told_once_with_its_line(string lines, int line, string advice)
    {
        // Only problems of the expected line are looked at, and there must be one. The two pages
        // with the Ghost show that a figure is not reported again for each page.
        var problems = Read(Opening + lines + Change + Others, out _).Where(problem => problem.StartsWith($"hall.story({line})"));
        Assert.Contains(advice, Assert.Single(problems));
    }

    /// <summary>
    /// Here the whole answer counts: one problem for all scenes together, wherever it stands.
    /// </summary>
    [Theory]
    [InlineData("scene hall01|say a", "needs a [room_object]")]
    [InlineData("scene hall01|say a" + Change + Change, "only once")]
    [InlineData("scene hall01|do [jump=on]" + Change + "|label on|say a", "outside all branches")]
    [InlineData("scene hall01|do [se=Knock][room_object]", "nothing else")]
    [InlineData("scene hall01|do [goto=kitchen]" + Change + "|do [goto=hall]", "before the [goto]")]
    [InlineData("scene hall01" + Change + "|do [goto=kitchen]", "Walk back")]
    [InlineData("scene hall01" + Change + "|scene hall07|say a", "no story of this room")]
    [InlineData("", "'hall01' has no scene")]
    public void A_scene_must_do_what_its_row_says(string lines, string advice) =>
        Assert.Contains(advice, Assert.Single(Read(lines + Others, out _)));

    /// <summary>
    /// Taking [next] out of hall00 leaves the change as its first page.
    /// </summary>
    [Fact]
    public void A_free_scene_cannot_begin_with_the_change_of_its_room() => Assert.Contains(
        "free story", Assert.Single(Read(Opening + Change + Others.Replace("hall00|do [next]", "hall00"), out _)));

    /// <summary>
    /// Row 1 is the opening, row 2 the page of the Voice and row 3 the change of the room under the
    /// label.
    /// </summary>
    [Fact]
    public void The_stage_holds_from_page_to_page_and_labels_become_keys()
    {
        Assert.Empty(Read(
            Opening + "background black|music fadeout|center Voice|Voice|with Rollo front_up flutter"
            + "|ja [character_name=Voice,name=声][user_name]、<b>ね</b>[select,text=STORY_CHOICE_KNOCK,jump=on]"
            + "|en [character_name=Voice,name=Voice]jump=on[select,text=STORY_CHOICE_KNOCK,jump=on]"
            + "|label on|left nobody|center nobody|music Hall" + Change + Others,
            out var rows));

        // Empty fields leave only their blanks, hence the runs of them. Black stays from row 2 to
        // row 3, while the music is given only where it changes. A figure that speaks gets
        // talk_loop and falls back to idle_loop on the next page. An emptied left side still has
        // the direction Side.
        Assert.Equal(
            [
                "hall01_01   Right Rollo idle_loop face_default Side talk_loop",
                "hall01_02 fadeout black Center Rollo flutter face_default FrontUp idle_loop",
                "hall01_on Hall black None    Side idle_loop",
            ],
            rows.Take(3).Select(row => string.Join(
                ' ', row.Key, row.BGMName, row.Background, row.Speaker,
                row.LeftCharacter, row.LeftAnimation, row.LeftFace, row.LeftDirection, row.RightAnimation)));
        // Only the label inside the command becomes a key; the same letters among the words stay
        // as they are.
        Assert.EndsWith("]jump=on[select,text=STORY_CHOICE_KNOCK,jump=hall01_on]", rows[1].Body);
        // Row 4 opens the next scene, where the stage is empty again.
        Assert.Equal(("hall00", "", ""), (rows[3].StoryKey, rows[3].RightCharacter, rows[3].Background));
    }

    private static IReadOnlyList<string> Read(string text, out List<StoryBodyMasterInfo> rows)
    {
        var problems = new Problems();
        // The cut keeps the blank after 'say', so 'say So' becomes 'ja So' and 'en So'.
        var lines = text.Split('|').SelectMany(line => line.StartsWith("say ") ? ["narrator", "ja" + line[3..], "en" + line[3..]] : new[] { line });
        // The rows of both languages are made, but the tests look at the English ones.
        rows = StoriesStep.Read("hall.story", lines, problems)["en"];
        return problems.Lines;
    }
}
