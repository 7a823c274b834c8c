using System.Numerics;

namespace Brindlecourt.Tests;

public sealed class StageMaskTests
{
    [Theory]
    [InlineData(new[] { 0 }, 0)]
    [InlineData(new[] { 0, 2 }, 1)]
    [InlineData(new int[0], 0)]
    public void The_mask_lies_over_its_cells(int[] rows, float meanRow)
    {
        using var board = new TestBoard("RG/GR/RG");
        var mask = new SceneObject("Mask").AddComponent<SpriteMask>();
        Assert.Equal(meanRow, PuzzleStageMaskCreator.Create(
            mask, board.Stage, slot => slot is { Position.X: 1 } && rows.Contains(slot.Position.Y)));

        var sprite = mask.Sprite!;
        var pixels = sprite.GetPixels();
        Assert.Equal(rows.Length * 80 * 80, pixels.Count(pixel => pixel != 0) / (sprite.Scale * sprite.Scale));
        foreach (var row in rows)
        {
            var place = ((board[1, row].Object.Position - mask.Object.Position) * Sprite.PixelsPerUnit) + (sprite.Size / 2f);
            foreach (var corner in new[] { (place + new Vector2(39)) * sprite.Scale, (place - new Vector2(39)) * sprite.Scale })
            {
                Assert.Equal(uint.MaxValue, pixels[((int)corner.Y * sprite.Texture.Width) + (int)corner.X]);
            }
        }
    }
}
