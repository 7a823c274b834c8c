/*
 * Packs a source folder into an output folder under one lock and answers 2 for wrong arguments, 1
 * after errors, otherwise 0.
 */
using System.Diagnostics;
using Brindlecourt.Content;

if (args is not [var source, var output])
{
    Console.Error.WriteLine("usage: content SOURCE_FOLDER OUTPUT_FOLDER");
    return 2;
}

// Pictures come before templates, whose check opens the packed pictures and is skipped after
// earlier errors.
PackStep[] steps =
[
    new PicturesStep(),
    new FontsStep(),
    new TemplatesStep(),
    new MasterDataStep(),
    new SoundStep(),
    new StoriesStep(),
    new StagesStep(),
    new ServerStep(),
];

using var turn = PackerLock.Take(output, Console.WriteLine);
var problems = new Problems();
foreach (var step in steps)
{
    var watch = Stopwatch.StartNew();
    if (step.PackIfChanged(source, output, problems))
    {
        Console.WriteLine($"packed {step.Folder} in {watch.Elapsed.TotalSeconds:0.0} s");
    }
}

foreach (var line in problems.Lines)
{
    Console.Error.WriteLine(line);
}

return problems.Count == 0 ? 0 : 1;
