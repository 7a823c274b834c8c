/*
 * Packs a recipe file twice with SoundStep, one note changed in between, and loads the result
 * through SoundLibrary as the game would. Both runs share one temporary folder, so the second
 * meets the output of the first.
 */
using Brindlecourt.Content;

namespace Brindlecourt.Tests;

public sealed class SoundStepTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so no test sees another's folder.
    /// </summary>
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("sound");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public async Task Only_what_changed_is_recorded_again_and_the_game_finds_it_all()
    {
        const string Recipes = """
            effect Tick loud -20
              tone note {0} decay 50
            effect Coin loud -20 choice A4,B4
              tone note A4 decay 50
            """;
        var first = Pack(Recipes.Replace("{0}", "G5"));
        var second = Pack(Recipes.Replace("{0}", "D5"));

        // One file for Tick and two for Coin, one per choice. The count stays 3 because the old
        // Tick goes when the new one comes.
        Assert.Equal(3, first.Count);
        Assert.Equal(3, second.Count);
        // File names change with their recipe, so only the untouched Coin files are in both lists.
        Assert.Equal(["Coin", "Coin"], second.Intersect(first).Select(file => Path.GetFileName(file).Split('-')[0]));

        var library = new SoundLibrary(Path.Combine(_folder.FullName, "output", "sound"));
        // Loads take the variants in turn, so the third returns to the first.
        var coins = new[] { await library.Load("SE/Coin"), await library.Load("SE/Coin"), await library.Load("SE/Coin") };
        Assert.NotSame(coins[0], coins[1]);
        Assert.Same(coins[0], coins[2]);
        Assert.Contains((await library.Load("SE/Tick"))!.Samples.ToArray(), sample => sample > 2000);
        Assert.Null(await library.Load("SE/Tock"));
    }

    private List<string> Pack(string recipes)
    {
        var source = Directory.CreateDirectory(Path.Combine(_folder.FullName, "source", "sound"));
        File.WriteAllText(Path.Combine(source.FullName, "effects.sound"), recipes);
        var problems = new Problems();
        var output = Path.Combine(_folder.FullName, "output");
        new SoundStep().PackIfChanged(source.Parent!.FullName, output, problems);
        Assert.Equal(0, problems.Count);
        // The list is filled at once, since the next run changes the folder.
        return [.. Directory.EnumerateFiles(Path.Combine(output, "sound", "SE"))];
    }
}
