/*
 * Reads the command line into a Request, hands it to the one sheet or strip that fits the names,
 * and prints the path of the picture. The tests run from top to bottom and the first that holds
 * wins, so their order matters; Sheet takes whatever is left. The exit code is 0 after saving and
 * 2 when the arguments cannot be read.
 */
using Brindlecourt.Preview;

if (Request.Parse(args) is not { } request)
{
    // The usage goes to the error stream, so a script that reads the path from standard output
    // does not get this text.
    Console.Error.WriteLine("""
        usage: preview NAME... [--state STATE] [--at SECONDS] [--window 1366x768] [--language ja|en] [-o FILE]
               preview FILE.stage [--play "swap c4 c5, wait 1, tap c4, use EraseOnePiece c4"] [--at SECONDS] [--every SECONDS] [--near c4] [-o FILE]

        NAME is a template, such as Prefab/Common/OkDialogBox, or a scene, such as TitleScene. Several make a sheet.
        An effect of the board, such as ExplodeSmallParticle or VanishPieceParticle:Red, becomes a film strip. So does a cell that
        is hit, written as in a stage file: "X = ? + packing 3".
        The board of a stage file, and what is played on it, becomes one too. Several stage files make a sheet of stages in their scene.
        room:KEY shows a room untouched, half done and finished in each look, room:KEY:N only its Nth picture; bare:KEY does without figures.
        room:KEY:STORY is a film strip of what that story changes.
        home:STORY[:LOOK] shows home with its buttons after that story, --play list its list, --play house the house. cover:STORY[:LOOK]
        also tells how much of each piece of furniture can be seen, on four visits.
        mansion:Cleared shows all windows in one state (mansion:Open:2 only two floors); figure:tamblin:bow:face_shy:view_side a figure.
        story:KEY plays a scene over its room and shows every page; story:KEY:N only its Nth picture. --play 2 takes the second choice.
        storylist:KEY shows the story list, its dialogs and the replay for a player whose next story this is.
        STATE is an animation state to play; SECONDS is how far. Without them, everything has come to rest.
        """);
    return 2;
}

// Only a single stage file is played; several go on to the tests below. Those ask that all names
// be of one kind, so a room mixed with a story passes neither test. All would also hold for an
// empty list, which Parse refuses beforehand.
if (request.Names is [var name] && BoardStrip.IsStage(name))
{
    new BoardStrip(request).Save();
}
else if (request.Names.All(RoomSheet.IsRoom))
{
    new RoomSheet(request).Save();
}
else if (request.Names.All(HomeSheet.IsHome))
{
    new HomeSheet(request).Save();
}
else if (request.Names.All(StorySheet.IsStory))
{
    new StorySheet(request).Save();
}
else if (request.Names.All(EffectStrip.IsEffect))
{
    new EffectStrip(request).Save();
}
else if (request.Names.All(CellStrip.IsCell))
{
    new CellStrip(request).Save();
}
else
{
    new Sheet(request).Save();
}

Console.WriteLine(request.File);
return 0;
