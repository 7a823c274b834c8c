namespace Brindlecourt.Engine;

/// <summary>Pictures that belong together and are asked for by a short name: "rug_1" of "room/hall" is "room/hall_rug_1".</summary>
public sealed record SpriteAtlas(string Address)
{
    private const string IconPrefix = "icon_";

    public IEnumerable<Sprite> Sprites => Pictures.GetAll(Address + "_");

    public IEnumerable<Texture> Pages => Sprites.Select(static sprite => sprite.Texture).Distinct();

    /// <summary>Null when no picture belongs to the address.</summary>
    public static SpriteAtlas? Find(string address) => new SpriteAtlas(address) is var atlas && atlas.Sprites.Any() ? atlas : null;

    public static SpriteAtlas Parse(string address) =>
        Find(address) ?? throw new FormatException($"No picture's key begins with '{address}_'.");

    /// <summary>A picture without an icon of its own ("icon_rug_1") serves as that too.</summary>
    public Sprite? GetSprite(string name)
    {
        var key = $"{Address}_{name.ToLowerInvariant()}";
        return Pictures.Has(key) ? Pictures.Get(key)
            : name.StartsWith(IconPrefix, StringComparison.Ordinal) ? GetSprite(name[IconPrefix.Length..])
            : null;
    }
}
