/*
 * Checks Curve's text form: keys of time and value, an optional word for the way to a key, or the
 * name of a ready-made curve. Evaluate is compared with values worked out by hand, and faulty
 * texts must fail in Parse with helpful advice.
 */
using System.Numerics;

namespace Brindlecourt.Tests;

public class CurveTests
{
    /// <summary>
    /// Outside its keys a curve holds the nearest value. The default way is 3t² - 2t³: at 0.25 that
    /// is 0.15625, so 2 + 2 * 0.15625 = 2.3125. A jump keeps the old value until its key's time.
    /// With four numbers the last is the slope leaving the key: 0.5 + 0.125 * 3 = 0.875.
    /// </summary>
    [Theory]
    [InlineData("0 2, 1 4", -1f, 2f)]
    [InlineData("0 2, 1 4", 9f, 4f)]
    [InlineData("0 2, 1 4", 0.5f, 3f)]
    [InlineData("0 2, 1 4", 0.25f, 2.3125f)]                  // slow at both ends
    [InlineData("0 2, 1 4 linear", 0.25f, 2.5f)]
    [InlineData("0 0, 1 1 in", 0.5f, 0.25f)]
    [InlineData("0 0, 1 1 out", 0.5f, 0.75f)]
    [InlineData("0 0, 1 1 jump, 2 1", 0.99f, 0f)]
    [InlineData("0 0, 1 1 jump, 2 1", 1f, 1f)]
    [InlineData("0 0 0 3, 1 1 0 0", 0.5f, 0.875f)]            // slopes of our own
    [InlineData("OutCubic", 0.5f, 0.875f)]
    [InlineData("OutQuint", 0.3f, 0.83193f)]
    [InlineData("ThereAndBack", 1f, 0f)]
    public void A_curve_runs_through_its_keys(string text, float time, float value) =>
        Assert.Equal(value, Curve.Parse(text).Evaluate(time), 3);

    [Fact]
    public void A_smooth_curve_never_runs_past_its_keys()
    {
        // The steep rise before the flat stretch from 1 to 2 tempts a smooth curve to overshoot.
        // Comparing the first hundred values with their sorted order shows they never fall.
        var curve = Curve.Parse("0 0, 0.9 0.1, 1 1, 2 1, 3 0.5");
        var values = Enumerable.Range(0, 301).Select(step => curve.Evaluate(step / 100f)).ToList();
        Assert.InRange(values.Max(), 1f, 1.0001f);
        Assert.Equal(values.Take(100).Order(), values.Take(100));
    }

    /// <summary>
    /// Dividing a zero vector by its length would give NaN.
    /// </summary>
    [Fact]
    public void Nothing_has_no_direction() => Assert.Equal(Vector2.Zero, Vector2.Zero.ToDirection());

    [Theory]
    [InlineData("OutBak", "OutBack")]
    [InlineData("0 0, 1 1 fast", "linear, in, out, back")]
    [InlineData("0 0, 1", "TIME VALUE")]
    [InlineData("0 0, 1 x1", "x1")]
    [InlineData("1 0, 0 1", "order")]
    public void A_wrong_curve_says_what_would_be_right(string text, string advice) =>
        Assert.Contains(advice, Assert.Throws<FormatException>(() => Curve.Parse(text)).Message, StringComparison.Ordinal);
}
