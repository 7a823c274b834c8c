using System.Numerics;

namespace Brindlecourt.Tests;

public sealed class FigurePoseTests
{
    private static readonly Sprite Sprite = Sprite.FromPixels("part", 1, 1, [0]);

    // The tool is drawn before the arm that it hangs on.
    private readonly Figure _figure = new("test",
    [
        new FigurePart("tool-hammer", "arm", new Vector2(50, 100), true, Sprite),
        new FigurePart("tool-rule", "arm", new Vector2(50, 100), false, Sprite),
        new FigurePart("body", null, new Vector2(0, 0), true, Sprite),
        new FigurePart("arm", "body", new Vector2(20, 100), true, Sprite),
    ]);

    [Fact]
    public void A_part_moves_with_what_it_hangs_on()
    {
        var pose = new FigurePose(_figure);
        pose["body"].Shift = new Vector2(0, 10);
        pose["arm"].Turn = 90;
        pose["tool"].Turn = -90;
        pose["tool"].Scale = new Vector2(1, 2);
        pose.Update();

        // The arm turns clockwise around (20, 100), so the hand at its right end comes to hang below it.
        Assert.Equal(new Vector2(20, 80), Place(pose, 3, new Vector2(50, 100)));
        Assert.Equal(new Vector2(20, 80), Place(pose, 0, new Vector2(50, 100)));

        // The tool turns back, so it stays upright, and is twice as high.
        Assert.Equal(new Vector2(20, 100), Place(pose, 0, new Vector2(50, 110)));
    }

    [Fact]
    public void One_part_of_each_joint_shows()
    {
        var pose = new FigurePose(_figure);
        Assert.Equal("tool-hammer body arm", Shown(pose));
        pose.Show("tool-rule");
        Assert.Equal("tool-rule body arm", Shown(pose));
        pose["tool"].Part = null;
        Assert.Equal("body arm", Shown(pose));
        pose.Reset();
        Assert.Equal("tool-hammer body arm", Shown(pose));

        Assert.Contains("Nearest: tool-rule", Assert.Throws<KeyNotFoundException>(() => pose.Show("tool-ruler")).Message);
        Assert.Contains("Nearest: tool", Assert.Throws<KeyNotFoundException>(() => pose["tools"].Turn = 1).Message);
    }

    private static Vector2 Place(FigurePose pose, int part, Vector2 point)
    {
        pose.IsShown(part, out var place);
        var moved = Vector2.Transform(point, place);
        return new Vector2(MathF.Round(moved.X, 3), MathF.Round(moved.Y, 3));
    }

    private string Shown(FigurePose pose) =>
        string.Join(' ', Enumerable.Range(0, _figure.Parts.Count).Where(i => pose.IsShown(i, out _)).Select(i => _figure.Parts[i].Name));
}
