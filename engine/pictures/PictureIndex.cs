/*
 * Stores the sprites and figures of a packed folder in one binary file and builds them again from
 * it. The file has no field names or lengths to skip by, so Write and Read must go through the
 * same values in the same order and types. Textures come first, then sprites, then figures,
 * because each group refers to the one before by its position in the list. The private helpers
 * come in pairs, one that writes a value and one that reads it, and have to change together.
 */
using System.Drawing;
using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>
/// The packed pictures' table of contents: all that can be known of a sprite without reading its texture.
/// </summary>
/// <param name="Sprites">All sprites, also the parts of figures.</param>
public sealed record PictureIndex(IReadOnlyList<Sprite> Sprites, IReadOnlyList<Figure> Figures)
{
    public const string FileName = "pictures.index";

    /// <summary>
    /// Read accepts this number alone, so any change in the layout needs a new one here; otherwise
    /// old files would be read as wrong values.
    /// </summary>
    private const int Format = 2;

    public void Write(string folder)
    {
        using var writer = new BinaryWriter(File.Create(Path.Combine(folder, FileName)));
        writer.Write(Format);
        // Many sprites share a texture, so each is listed once and sprites name it by its position
        // here.
        var textures = Sprites.Select(sprite => sprite.Texture).Distinct().ToList();
        writer.Write(textures.Count);
        foreach (var texture in textures)
        {
            // Only the name is kept, and Read joins it to the folder it is given, so a packed
            // folder can be moved. The texture must have come from a file.
            writer.Write(Path.GetFileName(texture.File!));
            writer.Write(texture.Width);
            writer.Write(texture.Height);
        }

        writer.Write(Sprites.Count);
        foreach (var sprite in Sprites)
        {
            writer.Write(sprite.Name);
            writer.Write(textures.IndexOf(sprite.Texture));
            Write(writer, sprite);
        }

        // Maps a sprite to its position for the parts below. A sprite listed twice makes this
        // throw, and so does the lookup for a part whose sprite is not in Sprites.
        var numbers = Sprites.Index().ToDictionary(entry => entry.Item, entry => entry.Index);
        writer.Write(Figures.Count);
        foreach (var figure in Figures)
        {
            writer.Write(figure.Name);
            writer.Write(figure.Parts.Count);
            foreach (var part in figure.Parts)
            {
                writer.Write(part.Name);
                // A part without a parent is written as an empty text, which Read turns back into
                // null.
                writer.Write(part.Parent ?? "");
                Write(writer, part.Pivot);
                writer.Write(part.IsShown);
                writer.Write(numbers[part.Sprite]);
            }
        }
    }

    public static PictureIndex Read(string folder)
    {
        var file = Path.Combine(folder, FileName);
        // The whole file is taken into memory first, so the many small reads below do not go to
        // the disk.
        using var reader = new BinaryReader(new MemoryStream(File.ReadAllBytes(file)));
        if (reader.ReadInt32() != Format)
        {
            throw new InvalidDataException($"{file} was written by another version. Pack the pictures again.");
        }

        var textures = new Texture[reader.ReadInt32()];
        for (var i = 0; i < textures.Length; i++)
        {
            // C# evaluates arguments from left to right, so name, width and height are read in the
            // order in which they were written. The other calls here that read several values rely
            // on this too.
            textures[i] = new Texture(Path.Combine(folder, reader.ReadString()), reader.ReadInt32(), reader.ReadInt32());
        }

        var sprites = new Sprite[reader.ReadInt32()];
        for (var i = 0; i < sprites.Length; i++)
        {
            sprites[i] = ReadSprite(reader, reader.ReadString(), textures[reader.ReadInt32()]);
        }

        var figures = new Figure[reader.ReadInt32()];
        for (var i = 0; i < figures.Length; i++)
        {
            var name = reader.ReadString();
            var parts = new FigurePart[reader.ReadInt32()];
            for (var j = 0; j < parts.Length; j++)
            {
                parts[j] = new FigurePart(reader.ReadString(), reader.ReadString() is { Length: > 0 } parent ? parent : null,
                    ReadVector(reader), reader.ReadBoolean(), sprites[reader.ReadInt32()]);
            }

            figures[i] = new Figure(name, parts);
        }

        return new PictureIndex(sprites, figures);
    }

    /// <summary>
    /// Writes what follows a sprite's name and texture number. The count of corners goes before
    /// them, since ReadSprite must know how many to take.
    /// </summary>
    private static void Write(BinaryWriter writer, Sprite sprite)
    {
        writer.Write(sprite.Source.X);
        writer.Write(sprite.Source.Y);
        writer.Write(sprite.Source.Width);
        writer.Write(sprite.Source.Height);
        Write(writer, sprite.Size);
        writer.Write(sprite.Scale);
        writer.Write(sprite.Offset.X);
        writer.Write(sprite.Offset.Y);
        Write(writer, sprite.Pivot);
        writer.Write(sprite.Border.Left);
        writer.Write(sprite.Border.Top);
        writer.Write(sprite.Border.Right);
        writer.Write(sprite.Border.Bottom);
        writer.Write(sprite.Outline.Length);
        Array.ForEach(sprite.Outline, corner => Write(writer, corner));
    }

    private static Sprite ReadSprite(BinaryReader reader, string name, Texture texture)
    {
        var source = new Rectangle(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
        // Members are set in the order they stand here, after the constructor's arguments, so
        // moving one changes what is read into it. Up to and with the count of corners this method
        // takes 64 bytes, and a triangle adds 3 x 8.
        return new Sprite(name, texture, source, ReadVector(reader), reader.ReadSingle())
        {
            Offset = new Point(reader.ReadInt32(), reader.ReadInt32()),
            Pivot = ReadVector(reader),
            Border = new Border(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()),
            Outline = [.. Enumerable.Range(0, reader.ReadInt32()).Select(_ => ReadVector(reader))],
        };
    }

    private static void Write(BinaryWriter writer, Vector2 vector)
    {
        writer.Write(vector.X);
        writer.Write(vector.Y);
    }

    private static Vector2 ReadVector(BinaryReader reader) => new(reader.ReadSingle(), reader.ReadSingle());
}
