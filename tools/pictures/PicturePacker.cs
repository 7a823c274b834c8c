/*
 * Turns a folder of SVG files into texture pages and an index, or answers what is wrong with them.
 * Pack reads files and settings first, then renders every drawing with its copies, and only when
 * both steps bring no problem does it write pages and index. Old textures and unused renderings
 * are deleted last. Drawings, settings and pictures stay in one order throughout, because they are
 * paired by position.
 */
using Brindlecourt.Engine;

namespace Brindlecourt.Pictures;

/// <summary>Renders a folder of drawings into textures and an index of sprites and figures.</summary>
public static class PicturePacker
{
    /// <param name="output">Takes the textures and the index; rendered pictures are kept beside it.</param>
    public static IReadOnlyList<PictureProblem> Pack(string source, string output)
    {
        // Sorting by ordinal and AsOrdered keep the order the same on each run, although the files
        // are read in parallel.
        var files = Directory.EnumerateFiles(source, "*.svg", SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal)
            .AsParallel().AsOrdered()
            .SelectMany(file => SvgFile.Read(file, Path.ChangeExtension(Path.GetRelativePath(source, file), null).Replace('\\', '/')))
            .ToList();
        var figures = files.Select(FigureFile.From).ToList();
        var drawings = files.Zip(figures, (file, figure) => figure?.Drawings() ?? file.Drawings()).SelectMany(drawing => drawing).ToList();
        // Has to come after the drawings were listed: SvgFile.Drawings finds broken references
        // only while it is enumerated. Distinct is needed because a file read once for each colour
        // reports the same mistake each time.
        var problems = files.SelectMany(file => file.Problems).Distinct().ToList();
        var settings = PictureSettings.Read(Path.Combine(source, PictureSettings.FileName), drawings.Select(drawing => drawing.Key).ToList(), problems);
        if (problems.Count > 0)
        {
            return problems;
        }

        var renderer = new PictureRenderer(output + ".rendered");
        var pictures = drawings.Zip(settings)
            .SelectMany(pair => WithCopies(pair.First, pair.Second))
            .AsParallel().AsOrdered()
            .Select(pair => renderer.Render(pair.Drawing, pair.Settings))
            .ToList();
        problems.AddRange(pictures.Select(FindProblem).OfType<PictureProblem>());
        if (problems.Count > 0)
        {
            return problems;
        }

        var pages = pictures.GroupBy(picture => picture.Settings.Atlas).SelectMany(atlas => AtlasPage.Make(output, atlas.Key, atlas)).ToList();
        pages.AsParallel().ForAll(page => page.Write());
        // Figures look their sprites up by name, so names must be unique: ToDictionary throws on a
        // second one.
        var sprites = pages.SelectMany(page => page.Sources.Select(part => part.Picture.ToSprite(page.Texture, part.Source)))
            .ToDictionary(sprite => sprite.Name);
        new PictureIndex(sprites.Values.ToList(), figures.OfType<FigureFile>().Select(figure => figure.ToFigure(sprites)).ToList()).Write(output);

        renderer.KeepOnly(pictures);
        foreach (var file in Directory.GetFiles(output, "*.texture").Except(pages.Select(page => page.Texture.File!)))
        {
            File.Delete(file);
        }

        return problems;
    }

    /// <summary>
    /// The copies follow their drawing and share its settings, except that a shadow is rendered at
    /// its own small scale and is not traced for touch.
    /// </summary>
    private static IEnumerable<(Drawing Drawing, PictureSettings Settings)> WithCopies(Drawing drawing, PictureSettings settings)
    {
        yield return (drawing, settings);
        if (settings.HasWornCopy)
        {
            yield return (drawing.WornCopy(), settings);
        }

        if (settings.HasShadow)
        {
            yield return (drawing.ShadowCopy(), settings with { Scale = SoftShadow.Scale, HasOutline = false });
        }
    }

    private static PictureProblem? FindProblem(RenderedPicture picture)
    {
        // Emptiness is tested first, as a picture without ink has no file and nothing to place on
        // a page.
        var drawing = picture.Drawing;
        return picture.Region.IsEmpty ? new PictureProblem(drawing.File, drawing.Line, $"'{drawing.Key}' shows nothing.")
            : !AtlasPage.CanHold(picture) ? new PictureProblem(drawing.File, drawing.Line,
                $"'{drawing.Key}' takes {picture.Region.Width} x {picture.Region.Height} pixels, too many for a texture. Give it a smaller scale in {PictureSettings.FileName}.")
            : null;
    }
}
