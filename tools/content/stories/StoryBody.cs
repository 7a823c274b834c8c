/*
 * Parses the text of one page in one language with the game's parser and finds faults in its
 * commands, tags, brackets and length. The constructor fills two lists: the parts as the parser
 * returns them, and each command beside its source. The checks need both, as the source holds the
 * parameters and the parts tell what stands before or after. FindFaults joins the faults of single
 * commands with those of the words. SharedCommands gives a text by which the languages of a page
 * can be compared.
 */
using Brindlecourt.Engine;

namespace Brindlecourt.Content;

/// <summary>One language of a page as the game's parser reads it, and what is wrong with it whatever the scene.</summary>
internal sealed class StoryBody
{
    /// <summary>
    /// Each language needs an entry: the length check looks it up directly and throws if there is
    /// none.
    /// </summary>
    private static readonly Dictionary<string, int> MostLetters = new() { ["ja"] = 54, ["en"] = 110 };

    private readonly string _language;
    private readonly string _text;
    private readonly List<IStoryCommand> _parts;
    private readonly List<(StoryCommandSource Source, IStoryCommand Command)> _commands = [];

    public StoryBody(string language, Written body)
    {
        (_language, _text, Line) = (language, body.Text, body.Line);
        // The parser calls back for each command it meets, and _commands grows as it goes. The
        // object handed back is the one kept, so that a command can be found again among the
        // parts.
        _parts = StoryCommandParser.Parse(body.Text, source =>
        {
            // There is no player yet whose name could be read.
            var isName = source.CommandName.Equals(StoryUserNameCommand.CommandTag, StringComparison.OrdinalIgnoreCase);
            // An empty text stands in for the player's name. It adds nothing to the letter count,
            // and SharedCommands leaves it out as it does other texts.
            _commands.Add((source, isName ? new StoryTextCommand("") : StoryCommandFactory.CreateCommand(source)));
            return _commands[^1].Command;
        });
    }

    public int Line { get; }

    public IEnumerable<StorySpecialCommand> Commands => _parts.OfType<StorySpecialCommand>();

    public bool HasWords => _parts.OfType<StoryTextCommand>().Any();

    /// <summary>The commands without what a language may have of its own.</summary>
    public string SharedCommands => string.Concat(
        from command in _commands
        where command.Command is not StoryTextCommand
        let parameters = command.Source.Parameters.Where(pair => command.Command is not StoryCharacterNameCommand || pair.Key != "name")
        select $"[{command.Source.CommandName} {string.Join(' ', parameters)}]");

    public IEnumerable<string> FindFaults() => _commands.SelectMany(FindFaults).Concat(FindFaultsOfWords());

    private IEnumerable<string> FindFaults((StoryCommandSource Source, IStoryCommand Command) written)
    {
        var (source, command) = written;
        var before = _parts[.._parts.IndexOf(command)];
        // An unknown command gets this one sentence only, since no rule below could apply to it.
        if (command is StoryNullCommand)
        {
            return [$"There is no command [{source.CommandName}]. README.md lists them."];
        }

        // The first arm that fits wins, so a command gets one fault at most from here. Two choices
        // need 2 * 2 = 4 parameters; with 3 a pair is broken. The third arm looks back for the
        // last words or pause: words followed by a wait pass, a wait followed by words does not,
        // and a page without either passes.
        string? fault = command switch
        {
            StorySelectCommand { Selections.Count: var count } when count is < 1 or > 4 || source.Parameters.Count != count * 2 =>
                "A choice has 1 to 4 whole pairs: [select,text1=KEY,jump1=LABEL,text2=KEY,jump2=LABEL].",
            StorySelectCommand or StoryJumpCommand or StoryNextCommand or StoryRoomObjectCommand when command != _parts[^1] =>
                $"[{source.CommandName}] must be the last thing on its page.",
            StoryJumpCommand or StoryNextCommand or StoryRoomObjectCommand
                when before.FindLast(part => part is StoryTextCommand or StoryWaitCommand or StoryWaitTapCommand or StoryUserNameInputCommand)
                    is StoryTextCommand =>
                $"Nobody could read these words. Put [wait_tap] or [wait=SECONDS] before [{source.CommandName}].",
            _ => null,
        };
        return fault is null ? source.Mistakes : source.Mistakes.Append(fault);
    }

    private IEnumerable<string> FindFaultsOfWords()
    {
        var words = string.Concat(_parts.OfType<StoryTextCommand>().Select(part => part.Text));
        // Words and tags in page order. If taking the known tags out of <b>Hi</b> leaves "Hi", it
        // equals the bare words; a tag that is not known stays in and makes the two differ.
        var rich = string.Concat(_parts.Select(part => (part as StoryTextCommand)?.Text ?? (part as StoryTextTagCommand)?.Tag));
        if (RichText.WithoutTags(rich) != words)
        {
            yield return "A tag is <b>, <color=#RRGGBB> or <size=N>, or closes one of them. Anything else would show as it is written.";
        }

        // Equal counts can hide a wrong order, as in ]a[, so a closing bracket left among the
        // words is a fault as well.
        if (_text.Count('[') != _text.Count(']') || words.Contains(']', StringComparison.Ordinal))
        {
            yield return "A bracket lacks its partner.";
        }

        // Tags and commands do not count. In English 110 letters still fit and 111 do not.
        if (words.Length > MostLetters[_language])
        {
            yield return $"These are {words.Length} letters, and a page holds {MostLetters[_language]}. Make two pages of it.";
        }
    }
}
