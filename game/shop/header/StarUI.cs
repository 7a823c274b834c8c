/*
 * Shows the star count, which stays empty until the first UpdateStar so that no wrong number is
 * seen.
 */
namespace Brindlecourt;

/// <summary>The story stars in the header.</summary>
public sealed class StarUI : Behaviour
{
    [FromTemplate] private CountUpText _star = null!;

    public CountUpText CountUp => _star;

    public void UpdateStar(int star, bool animate) => _star.UpdateValue(star, animate);

    protected override void OnCreate() => _star.UpdateText("");
}
