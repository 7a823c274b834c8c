/*
 * Plays two roles, chosen by the arguments. Without the child option it checks the names asked
 * for, starts a child process for the measurements, gathers their rows and prints the table. With
 * it, the program runs one measurement and sends its rows over standard output. The exit code is 2
 * for an unknown name, 1 for a missed goal and otherwise 0.
 */
using System.Globalization;
using Brindlecourt.Bench;
using Brindlecourt.Engine;

// Each measurement runs in a process of its own, which is this program again.
const string InChild = "--child";

// It takes half an hour, so only who names it gets it.
const string LongPlay = "evening";

if (args is [FirstPicture.EmptyWindow])
{
    using var window = new BareWindow();
    window.RunOneFrame();
    return 0;
}

if (args is [InChild, .. var words])
{
    // Standard output carries the rows to the parent, so the log goes to the error stream.
    Log.Written += static (level, text, exception) => Console.Error.WriteLine($"{level}: {text} {exception}".TrimEnd());
    var results = words switch
    {
        ["knock", ..] => KnockToHome.Measure(),
        ["boards", ..] => Boards.Measure(),
        ["pixels", ..] => Pixels.Measure(),
        [LongPlay, ..] => Evening.Measure(),
        ["bare", ..] => Memory.MeasureBareWindow(),
        ["memory", var bare, ..] => Memory.Measure(double.Parse(bare, CultureInfo.InvariantCulture)),
        _ => new Tour().Measure(words[0]),
    };
    // Iterators do their measuring inside this loop, so each row is sent as soon as it is known.
    foreach (var result in results)
    {
        result.Send();
    }

    return 0;
}

string[] known = ["start", "knock", "boards", "pixels", .. Tour.Names, "memory"];
// Except also drops repeated names, so "knock knock" is measured once.
string[] asked = [.. args.Except([Details.Option])];
if (asked.Except([.. known, LongPlay]).Any())
{
    Console.Error.WriteLine($"usage: bench [{Details.Option}] [{string.Join("] [", [.. known, LongPlay])}]");
    return 2;
}

var data = Directory.CreateTempSubdirectory("bench");
using var display = new VirtualDisplay();
// ToList runs everything now, before the folder is deleted.
var table = (asked is [] ? known : asked).SelectMany(Measure).ToList();
data.Delete(recursive: true);
Console.WriteLine();
table.ForEach(Console.WriteLine);
return table.Any(result => result.IsMet == false) ? 1 : 0;

IEnumerable<Result> Measure(string name)
{
    var folder = Path.Combine(data.FullName, name);
    Console.Error.WriteLine($"Measuring {name}");
    // Both knocks share a folder, which makes the second a later visit. For memory, the bare
    // window is measured first, and "58 MB" is passed on as "58".
    return name switch
    {
        "start" => FirstPicture.Measure(folder),
        "knock" => [.. Ask(name), .. Ask(name)],
        "memory" when Ask("bare") is [var bare] => [bare, .. Ask(name, bare.Value.Split(' ')[0])],
        _ => Ask(name),
    };

    List<Result> Ask(params string[] words) => Child.Measure(folder, [InChild, .. words, .. args.Intersect([Details.Option])]);
}
