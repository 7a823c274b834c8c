/*
 * Turns the lines of one room into scenes and pages. Lines such as 'left', 'music' or 'label' end
 * the open page and change what waits for the next one; BeginPage copies that state into a new
 * page, which language lines and 'with' then fill. Figures and background last until the scene
 * ends, while a label and music go to one page only. A mistake is reported and reading goes on.
 * Scenes and the line count are not reset, so a reader serves one Read.
 */
using static Brindlecourt.StoryBodyMasterInfo;

namespace Brindlecourt.Content;

/// <summary>Reads the scenes of a room, line by line. content/stories/README.md describes the form.</summary>
internal sealed class StoryReader(Action<int, string> report)
{
    private static readonly Dictionary<string, SpeakerFlag> Places = new()
    {
        ["left"] = SpeakerFlag.Left,
        ["right"] = SpeakerFlag.Right,
        ["center"] = SpeakerFlag.Center,
    };

    private readonly List<StoryScene> _scenes = [];
    private readonly Dictionary<SpeakerFlag, Written> _figures = [];
    private string _background = "";
    /// <summary>
    /// Music and label wait here for the next page, which takes them and sets both back to null.
    /// </summary>
    private Written? _music;
    private Written? _label;
    private StoryPage? _page;
    private int _line;

    public List<StoryScene> Read(IEnumerable<string> lines)
    {
        foreach (var line in lines.Select(line => line.Trim()))
        {
            // Counted before blank lines and '#' lines are skipped, so that reports name the true
            // line, starting at 1.
            _line++;
            if (line is not ("" or ['#', ..]))
            {
                var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
                // The rest is cut from the line itself and not joined from the words, so several
                // spaces within a body survive.
                ReadLine(words, line[words[0].Length..].TrimStart());
            }
        }

        EndScene();
        return _scenes;
    }

    private void ReadLine(string[] words, string rest)
    {
        switch (words)
        {
            case ["scene", var key]:
                EndScene();
                _scenes.Add(new StoryScene(key, _line));
                break;
            // The cases below rely on _scenes[^1], which exists once this case no longer holds.
            case var _ when _scenes.Count == 0:
                Report("A file begins with a line like 'scene hall00'.");
                break;
            case [var language, _, ..] when Language.All.Contains(language):
                AddBody(language, rest);
                break;
            case ["with", _, ..]:
                SetRole(words[1..], "idle_loop");
                break;
            case ["do", _, ..]:
                BeginPage();
                // The same text goes in for every language, on the page's own line. StoryRules
                // knows a 'do' page by that.
                Array.ForEach(Language.All, language => AddBody(language, rest));
                break;
            case ["narrator"]:
                BeginPage();
                break;
            case [[>= 'A' and <= 'Z', ..], ..]:
                // BeginPage runs before SetRole here, since C# evaluates the target of an
                // assignment first. SetRole therefore finds its figure on the new page.
                BeginPage().Speaker = SetRole(words, "talk_loop");
                break;
            case [var word, var value]:
                EndPage();
                SetStage(word, value);
                break;
            default:
                ReportUnknownLine();
                break;
        }
    }

    private void SetStage(string word, string value)
    {
        switch (word, value)
        {
            case (_, "nobody") when Places.TryGetValue(word, out var place):
                _figures.Remove(place);
                break;
            case var _ when Places.TryGetValue(word, out var place):
                _figures[place] = new Written(value, _line);
                break;
            case ("music", _):
                _music = new Written(value, _line);
                break;
            case ("background", "black" or "white" or "none"):
                _background = value == "none" ? "" : value;
                break;
            case ("background", _):
                Report("A background is black, white or none. Anything else would hide the room behind plain white.");
                break;
            // Letters alone can never equal a page number such as '03', which BeginPage gives to
            // pages without a label.
            case ("label", _) when _label is null && value.All(char.IsAsciiLetter) && _scenes[^1].Pages.All(page => page.Label != value):
                _label = new Written(value, _line);
                break;
            case ("label", _):
                Report("A label is a word of letters that its scene does not have yet, and a page has only one.");
                break;
            default:
                ReportUnknownLine();
                break;
        }
    }

    private StoryPage BeginPage()
    {
        EndPage();
        var pages = _scenes[^1].Pages;
        // Labelled pages count too: after two pages, the third is '03' whatever the others are
        // called.
        _page = new StoryPage(_line, _label?.Text ?? $"{pages.Count + 1:00}", _music, _background);
        foreach (var (place, figure) in _figures)
        {
            // Without a gesture of its own the last speaker would go on talking.
            _page.Roles[place] = new StoryRole(figure, _line, "idle_loop", "face_default");
        }

        // SetRole looks for a figure by name and stops at the first, so the second could not be
        // addressed. The report goes to the later of the lines.
        if (_figures.Values.GroupBy(figure => figure.Text).FirstOrDefault(same => same.Count() > 1) is { } twice)
        {
            report(twice.Max(figure => figure.Line), $"{twice.Key} stands in two places. Write 'nobody' for the other one.");
        }

        (_label, _music) = (null, null);
        pages.Add(_page);
        return _page;
    }

    /// <returns>Where the figure stands.</returns>
    private SpeakerFlag SetRole(string[] words, string gesture)
    {
        // With no open page or no such figure this gives the default pair, whose role is null.
        var (place, role) = _page?.Roles.FirstOrDefault(role => role.Value.Figure.Text == words[0]) ?? default;
        if (role is null)
        {
            Report(_page is null
                ? "'with' belongs below the line that begins its page."
                : $"{words[0]} stands nowhere. Write 'left {words[0]}', 'right' or 'center' before this page.");
            return SpeakerFlag.None;
        }

        var faces = words[1..].Where(word => word.StartsWith("face_", StringComparison.Ordinal)).ToList();
        var views = words[1..].Where(word => ToView(word) is not null).ToList();
        // What is neither face nor view counts as a gesture, a misspelt word too; StoryRules
        // compares it with the figure's animations later. 'wave face_smile side' gives one of
        // each.
        var gestures = words[1..].Except(faces).Except(views).ToList();
        if (faces.Count > 1 || views.Count > 1 || gestures.Count > 1)
        {
            Report("A figure has one gesture, one face and one view at most.");
        }

        // After a report the first of each kind is used. Without a face the earlier one on this
        // page stays, but gesture and view fall back to their defaults.
        _page!.Roles[place] = new StoryRole(
            role.Figure, _line, gestures.FirstOrDefault(gesture), faces.FirstOrDefault(role.Face), ToView(views.FirstOrDefault()) ?? default);
        return place;
    }

    private static CharacterDirection? ToView(string? word) => word switch
    {
        "side" => CharacterDirection.Side,
        "front" => CharacterDirection.Front,
        "side_up" => CharacterDirection.SideUp,
        "side_down" => CharacterDirection.SideDown,
        "front_up" => CharacterDirection.FrontUp,
        "front_down" => CharacterDirection.FrontDown,
        _ => null,
    };

    private void AddBody(string language, string body)
    {
        // Fails without an open page, and also when the page already has this language. A written
        // \n becomes a line break.
        if (_page?.Bodies.TryAdd(language, new Written(body.Replace("\\n", "\n", StringComparison.Ordinal), _line)) != true)
        {
            Report("These words need a page of their own. Begin one with the speaker's name, or with 'narrator'.");
        }
    }

    private void EndPage()
    {
        // Fills each gap with an empty body, because ToRow and StoryRules look up every language
        // without asking. With no page open nothing happens.
        foreach (var language in Language.All)
        {
            if (_page?.Bodies.TryAdd(language, new Written("", _page.Line)) == true)
            {
                report(_page.Line, $"This page lacks its line '{language}'.");
            }
        }

        _page = null;
    }

    private void EndScene()
    {
        EndPage();
        if ((_label ?? _music) is { } unused)
        {
            report(unused.Line, "No page follows this line.");
        }

        (_label, _music, _background) = (null, null, "");
        _figures.Clear();
    }

    private void ReportUnknownLine() => Report(
        "A line is 'scene', 'left', 'right', 'center', 'music', 'background' or 'label' with one word, "
        + "or part of a page: a figure's name, 'narrator', 'do', 'with', 'ja' or 'en'.");

    private void Report(string advice) => report(_line, advice);
}
