using System.Globalization;

namespace Brindlecourt.Engine;

/// <summary>
/// Reads what a figure can do from the file beside its drawing, "tamblin.poses" for "tamblin.svg". The guide stands at the top of
/// "common.poses", which holds what all figures share.
/// </summary>
internal sealed class PoseReader
{
    private const string Ending = ".poses";

    private readonly FigureRig _rig;
    private readonly Dictionary<string, PoseLine> _poses = new() { ["rest"] = new PoseLine("", 0, "rest", "") };
    private readonly Dictionary<string, PoseLine> _animations = [];

    private PoseReader(FigureRig rig) => _rig = rig;

    public static IReadOnlyList<FigureAnimation> Read(FigureRig rig)
    {
        var file = Resources.FullPath($"pictures/{rig.Figure.Name}{Ending}");
        if (!File.Exists(file))
        {
            return [];
        }

        var reader = new PoseReader(rig);
        reader.Collect(file);
        return [.. reader._animations.Values.Select(reader.ReadAnimation)];
    }

    /// <summary>Later lines take the place of earlier ones of the same name, so a figure can differ from the others.</summary>
    private void Collect(string file)
    {
        foreach (var line in PoseLine.ReadAll(file))
        {
            if (line.Name.Split(' ') is ["use", var other])
            {
                Collect(Path.Combine(Path.GetDirectoryName(file)!, other + Ending));
            }
            else if (line.Name.Split(' ') is ["pose", var pose])
            {
                _poses[pose] = line;
            }
            else
            {
                _animations[line.Name] = line;
            }
        }
    }

    private FigureAnimation ReadAnimation(PoseLine line)
    {
        var keys = new List<(float Time, Pose Pose, string Way)>();
        var calls = new List<FigureCall>();
        foreach (var key in line.Items)
        {
            var words = key.Split(' ', 4);
            var time = ReadNumber(line, words[0]);
            switch (words)
            {
                case [_, "call", var name, var text]:
                    calls.Add(new FigureCall(time, name, text));
                    break;
                case [_, var pose, .. var way] when way.Length < 2:
                    keys.Add((time, ReadPose(line, pose), way is [var word] ? word : ""));
                    break;
                default:
                    throw line.Error($"'{key}' is no key. Write 'TIME POSE' or 'TIME call NAME TEXT'.");
            }
        }

        if (keys is not [{ Time: 0f }, ..])
        {
            keys.Insert(0, (0f, new Pose(), ""));
        }

        var moved = keys.SelectMany(key => key.Pose.Moves.Keys).Distinct();
        return new FigureAnimation(
            line.Name,
            keys[^1].Time,
            [.. moved.Select(move => new PartMove(move.Part, move.Value, Connect(line, keys, move)))],
            ReadLooks(keys),
            [.. calls.OrderBy(call => call.Time)]);
    }

    private static Curve Connect(PoseLine line, List<(float Time, Pose Pose, string Way)> keys, (int Part, PartValue Value) move)
    {
        try
        {
            return CurveText.Connect(keys.Select(key => (key.Time, key.Pose.Moves.GetValueOrDefault(move), key.Way)));
        }
        catch (FormatException exception)
        {
            throw line.Error(exception.Message);
        }
    }

    /// <summary>A face changes when the way to its pose begins, so that it leads the body.</summary>
    private static FigureLook[] ReadLooks(List<(float Time, Pose Pose, string Way)> keys) =>
        [.. keys.Select((key, i) => new FigureLook(i == 0 ? 0f : keys[i - 1].Time, [.. key.Pose.Shown], key.Pose.Talks))];

    /// <param name="names">One pose, or several that add up: "cheer+hop".</param>
    private Pose ReadPose(PoseLine animation, string names)
    {
        var pose = new Pose();
        foreach (var name in names.Split('+'))
        {
            Add(_poses.GetValueOrDefault(name) ?? throw animation.Error($"There is no pose '{name}'. {Nearest.Advise(name, _poses.Keys)}"), pose);
        }

        return pose;
    }

    private void Add(PoseLine line, Pose pose)
    {
        foreach (var item in line.Items)
        {
            var words = item.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (item == "talks")
            {
                pose.Talks = true;
            }
            else if (words is [var kind, var variant] && _rig.Find($"{kind}-{variant}") is >= 0 and var worn)
            {
                pose.Shown.AddRange(_rig.KindOf(worn).Select(part => (part, part == worn)));
            }
            else
            {
                ReadMoves(line, words, pose);
            }
        }
    }

    /// <summary>Such as "head -6", "hat up 26 9" or "body wide 1.1 high 0.9".</summary>
    private void ReadMoves(PoseLine line, string[] words, Pose pose)
    {
        var parts = words[0] == "all" ? [_rig.Whole] : _rig.FindAll(words[0]);
        if (parts.Length == 0)
        {
            throw line.Error($"{_rig.Figure.Name} has no '{words[0]}'. {Nearest.Advise(words[0], _rig.Parts.Select(part => part.Name))}");
        }

        for (var i = 1; i < words.Length; i++)
        {
            if (words[i] is "hidden" or "shown")
            {
                pose.Shown.AddRange(parts.Select(part => (part, words[i] == "shown")));
                continue;
            }

            var (value, factor, offset) = words[i] switch
            {
                "right" => (PartValue.Right, 1f, 0f),
                "left" => (PartValue.Right, -1f, 0f),
                "up" => (PartValue.Up, 1f, 0f),
                "down" => (PartValue.Up, -1f, 0f),
                "wide" => (PartValue.Wider, 1f, -1f),
                "high" => (PartValue.Higher, 1f, -1f),
                _ => (PartValue.Turn, 1f, 0f),
            };
            i += value == PartValue.Turn ? 0 : 1;
            var amount = (factor * ReadNumber(line, i < words.Length ? words[i] : "")) + offset;
            foreach (var part in parts)
            {
                pose.Moves[(part, value)] = pose.Moves.GetValueOrDefault((part, value)) + amount;
            }
        }
    }

    private static float ReadNumber(PoseLine line, string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : throw line.Error($"'{word}' is no number.");

    private sealed class Pose
    {
        public Dictionary<(int Part, PartValue Value), float> Moves { get; } = [];

        public List<(int Part, bool IsShown)> Shown { get; } = [];

        public bool Talks { get; set; }
    }
}
