/*
 * Reads all recipes and then all scores below a folder into one book, with a shared reader that
 * holds the instruments for both.
 */
namespace Brindlecourt.Sound;

/// <summary>Everything that a folder of scores and recipes holds.</summary>
public sealed record SoundBook(IReadOnlyList<Effect> Effects, IReadOnlyList<Score> Scores)
{
    public static SoundBook Read(string folder, Remarks remarks)
    {
        var recipes = new RecipeReader(remarks);

        // Instruments first: effects are played on them.
        foreach (var file in Files(folder, "*.sound").OrderBy(file => Path.GetFileName(file) == "instruments.sound" ? 0 : 1))
        {
            recipes.Read(file, File.ReadAllText(file));
        }

        // Runs only when the book is made below, with the instruments complete. Scores that come
        // back as null are dropped.
        var scores = Files(folder, "*.score")
            .Select(file => ScoreReader.Read(file, File.ReadAllText(file), recipes.Instruments, remarks))
            .OfType<Score>();
        return new SoundBook([.. recipes.Effects.Values], [.. scores]);
    }

    private static IEnumerable<string> Files(string folder, string pattern) =>
        Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal);
}
