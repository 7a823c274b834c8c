namespace Brindlecourt.Engine;

/// <summary>
/// All packed pictures by key. Knowing a sprite reads no pixels: its texture does that when it is first drawn.
/// </summary>
public static class Pictures
{
    private static Dictionary<string, Sprite> _sprites = [];
    private static Dictionary<string, Figure> _figures = [];

    /// <summary>Takes the pictures of a packed folder in place of those known so far.</summary>
    public static void Open(string folder)
    {
        var index = PictureIndex.Read(folder);
        _sprites = index.Sprites.ToDictionary(sprite => sprite.Name);
        _figures = index.Figures.ToDictionary(figure => figure.Name);
    }

    /// <summary>Takes the pictures of another packed folder beside those known, or in place of those with the same keys.</summary>
    public static void Add(string folder)
    {
        var index = PictureIndex.Read(folder);
        foreach (var sprite in index.Sprites)
        {
            _sprites[sprite.Name] = sprite;
        }

        foreach (var figure in index.Figures)
        {
            _figures[figure.Name] = figure;
        }
    }

    /// <summary>Forgets the picture or figure of this key. What shows it already keeps it.</summary>
    public static void Remove(string key)
    {
        _sprites.Remove(key);
        _figures.Remove(key);
    }

    public static bool Has(string key) => _sprites.ContainsKey(key);

    /// <param name="key">Such as "piece/red".</param>
    public static Sprite Get(string key) => Find(_sprites, key, "picture");

    /// <param name="beginning">Of their keys, such as "room/hall_".</param>
    public static IEnumerable<Sprite> GetAll(string beginning) =>
        _sprites.Values.Where(sprite => sprite.Name.StartsWith(beginning, StringComparison.Ordinal));

    /// <param name="key">Such as "chara/tamblin".</param>
    public static Figure GetFigure(string key) => Find(_figures, key, "figure");

    private static T Find<T>(Dictionary<string, T> all, string key, string kind) => all.TryGetValue(key, out var found)
        ? found
        : throw new KeyNotFoundException($"There is no {kind} '{key}'. {Nearest.Advise(key, all.Keys)}");
}
