using System.Xml.Linq;

namespace Brindlecourt.Engine;

/// <summary>Reads the states of an animator, or those that many animators share.</summary>
internal static class AnimationReader
{
    /// <summary>Gives an animator its states and makes sure that whatever they change is there.</summary>
    public static void Fill(Animator animator, XElement element)
    {
        var set = Read(element, animator.States);
        var start = element.Attribute("start");
        if (start is not null)
        {
            CheckState(start, set);
        }

        foreach (var state in set.States)
        {
            var own = element.Elements("State").FirstOrDefault(own => own.Attribute("name")!.Value == state.Name);
            if (Array.Find(state.Tracks, track => track.FindTarget(animator.Object) is null) is { } lost)
            {
                throw new ContentException(
                    own ?? element, $"The state {state.Name} changes {lost}, which {animator.Object.Path} does not have.");
            }
        }

        animator.SetStates(set, start?.Value);
    }

    /// <param name="inherited">What an included animator has already.</param>
    public static AnimationSet Read(XElement element, AnimationSet? inherited = null)
    {
        var states = new List<AnimationState>(inherited?.States ?? []);
        var rules = new List<AnimationRule>(inherited?.Rules ?? []);
        foreach (var path in element.Attribute("states")?.Value.Split(',', StringSplitOptions.TrimEntries) ?? [])
        {
            var shared = TemplateReader.Load(element, path) as AnimationSet
                ?? throw new ContentException(element, $"'{path}' holds no animations.");
            states.AddRange(shared.States);
            rules.AddRange(shared.Rules);
        }

        foreach (var attribute in element.Attributes())
        {
            if (attribute.Name.LocalName is not ("states" or "start" or "enabled"))
            {
                throw new ContentException(attribute, $"An animator has no '{attribute.Name}', only states, start and enabled.");
            }
        }

        foreach (var child in element.Elements())
        {
            switch (child.Name.LocalName)
            {
                case "State":
                    states.Add(ReadState(child));
                    break;
                case "When":
                    rules.Add(ReadRule(child));
                    break;
                case var name:
                    throw new ContentException(child, $"An animator holds State and When, not {name}.");
            }
        }

        var set = new AnimationSet(states, rules);
        foreach (var reference in element.Descendants().Attributes().Where(attribute => attribute.Name.LocalName is "next" or "play"))
        {
            CheckState(reference, set);
        }

        return set;
    }

    private static void CheckState(XAttribute reference, AnimationSet set)
    {
        if (set.Find(Animator.Key(reference.Value)) is null)
        {
            throw new ContentException(reference, $"There is no state '{reference.Value}'. {Nearest.Advise(reference.Value, set.Names)}");
        }
    }

    private static AnimationState ReadState(XElement element)
    {
        var tracks = new List<AnimationTrack>();
        var calls = new List<AnimationCall>();
        foreach (var child in element.Elements())
        {
            switch (child.Name.LocalName)
            {
                case "Change":
                    tracks.AddRange(ReadTracks(child));
                    break;
                case "Call":
                    calls.Add(new AnimationCall(Read(child, "at", 0f), Read<string>(child, "method"), child.Attribute("text")?.Value));
                    break;
                case var name:
                    throw new ContentException(child, $"A state holds Change and Call, not {name}.");
            }
        }

        var lastKey = tracks.Select(track => track.Seconds).Concat(calls.Select(call => call.Time)).DefaultIfEmpty().Max();
        return new AnimationState(
            Read<string>(element, "name"),
            Read(element, "layer", ""),
            Read(element, "seconds", lastKey),
            Read(element, "loops", false),
            element.Attribute("next")?.Value,
            [.. tracks],
            [.. calls.OrderBy(call => call.Time)]);
    }

    private static IEnumerable<AnimationTrack> ReadTracks(XElement element)
    {
        var path = Read(element, "object", "");
        foreach (var attribute in element.Attributes())
        {
            if (attribute.Name != "object")
            {
                yield return FieldReader.Guard(
                    attribute, () => AnimatedProperty.MakeTrack(path, attribute.Name.LocalName, attribute.Value));
            }
        }
    }

    private static AnimationRule ReadRule(XElement element) => element.Attribute("flag") is { } flag
        ? new AnimationRule(flag.Value, Read(element, "is", true), Read<string>(element, "play"))
        : new AnimationRule(Read<string>(element, "trigger"), true, Read<string>(element, "play"));

    private static T Read<T>(XElement element, string name, T otherwise) =>
        element.Attribute(name) is { } attribute ? FieldReader.ReadPlain<T>(attribute) : otherwise;

    private static T Read<T>(XElement element, string name) => element.Attribute(name) is { } attribute
        ? FieldReader.ReadPlain<T>(attribute)
        : throw new ContentException(element, $"{element.Name} needs {name}=\"...\".");
}
