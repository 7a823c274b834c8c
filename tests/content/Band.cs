using Brindlecourt.Sound;

namespace Brindlecourt.Tests;

/// <summary>A small band for the tests of scores.</summary>
internal static class Band
{
    private const string Recipes = """
        instrument flute
          tone attack 10 sustain 0 release 40
        instrument harp
          tone partials 1,2:-10 attack 3 decay 900
        instrument bass
          tone partials 1,2:-3 attack 5 decay 900
        """;

    public static Score? Read(string text, Remarks remarks)
    {
        var recipes = new RecipeReader(remarks);
        recipes.Read("band.sound", Recipes);
        return ScoreReader.Read("test.score", text, recipes.Instruments, remarks);
    }
}
