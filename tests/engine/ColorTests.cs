/*
 * Checks that colours are written with eight digits, adding FF for missing alpha.
 */
namespace Brindlecourt.Tests;

public class ColorTests
{
    [Theory]
    [InlineData("#FF8000", "#FF8000FF")]
    [InlineData("#01020304", "#01020304")]
    public void A_colour_reads_what_it_writes(string text, string written) => Assert.Equal(written, Color.Parse(text).ToString());
}
