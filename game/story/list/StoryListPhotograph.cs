namespace Brindlecourt;

/// <summary>The player's own room in the story list. Lights go around the places of what can be put in or cleared away.</summary>
public sealed class StoryListPhotograph : Visual, IPictured
{
    private const float LightGap = 26f;
    private const float LightSize = 36f;
    private const float LeastGlow = 0.35f;
    private const float WavesPerSecond = 0.7f;
    private const float LightsPerWave = 9f;

    [FromTemplate] private Sprite _light = null!;

    /// <summary>In design pixels from the middle of the room.</summary>
    private readonly List<Vector2> _lights = [];

    /// <summary>How far up and down they reach.</summary>
    private (float Lowest, float Highest) _reach;

    public Sprite? Sprite { get; set; }

    protected override void OnDestroyed()
    {
        if (Sprite is not null)
        {
            TextureMemory.LetGo([Sprite.Texture]);
        }
    }

    public void Show(RoomPicture room)
    {
        Sprite = Sprite.FromTexture("photograph", room.Photograph, room.Photograph.Width / Screen.DesignSize.X);
        _lights.AddRange(room.Outlines.SelectMany(Surround));
        _reach = _lights.Count == 0 ? default : (_lights.Min(static light => light.Y), _lights.Max(static light => light.Y));
    }

    /// <summary>The whole width of the room, and as much of its height as there is space for: its middle, or where the lights are.</summary>
    protected override void Draw(Painter painter)
    {
        if (Sprite is null)
        {
            return;
        }

        var area = Object.Area!.Rectangle;
        var scale = area.Width / Sprite.Size.X;
        var height = area.Height / scale;
        var hidden = MathF.Max(0f, (Sprite.Size.Y - height) / 2f);
        var space = MathF.Max(0f, (height - (_reach.Highest - _reach.Lowest)) / 2f - LightSize);
        var center = (_reach.Highest + _reach.Lowest) / 2f;
        var middle = Math.Clamp(Math.Clamp(0f, center - space, center + space), -hidden, hidden);
        painter.DrawPart(Sprite, new Rect(0f, hidden + middle, Sprite.Size.X, height), area, Color);
        for (var i = 0; i < _lights.Count; i++)
        {
            // What reaches beyond the picture is closed along its edge.
            var place = Vector2.Clamp(
                area.Center + ((_lights[i] - new Vector2(0f, middle)) * scale), area.Min + new Vector2(LightSize / 2f), area.Max - new Vector2(LightSize / 2f));
            var wave = MathF.Sin(((i / LightsPerWave) - ((float)Time.ScreenNow * WavesPerSecond)) * MathF.Tau);
            painter.DrawSprite(
                _light,
                new Rect(place.X - (LightSize / 2f), place.Y - (LightSize / 2f), LightSize, LightSize),
                Color.WithAlpha(LeastGlow + ((1f - LeastGlow) * (1f + wave) / 2f)));
        }
    }

    /// <summary>Points at even distances around a shape, whose steps are smoothed.</summary>
    private static IEnumerable<Vector2> Surround(Vector2[] outline)
    {
        Vector2[] corners = [.. outline.Select((corner, i) => (corner + outline[(i + 1) % outline.Length]) / 2f)];
        var length = corners.Index().Sum(corner => Vector2.Distance(corner.Item, corners[(corner.Index + 1) % corners.Length]));
        var gap = length / MathF.Max(1f, MathF.Round(length / LightGap));
        var way = 0f;
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
            var side = Vector2.Distance(from, to);
            for (; way < side; way += gap)
            {
                yield return Vector2.Lerp(from, to, way / side);
            }

            way -= side;
        }
    }
}
