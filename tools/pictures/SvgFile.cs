/*
 * Reads an SVG file, checks it and cuts it into drawings ready to be rendered. The constructor
 * loads the XML, reads the viewBox and tests key and elements; Drawings then checks the references
 * and answers the whole picture and its turned copies. Mistakes in the drawing are not thrown but
 * gathered by Refuse with their line, so that callers can go on and show them all at once.
 * Problems is complete only after the drawings have been enumerated.
 */
using System.Drawing;
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Brindlecourt.Pictures;

/// <summary>A drawing as people wrote it, with what is wrong in it.</summary>
public sealed partial class SvgFile
{
    private static readonly HashSet<string> KnownElements =
    [
        "svg", "defs", "g", "use", "path", "rect", "circle", "ellipse", "line", "polyline", "polygon",
        "linearGradient", "radialGradient", "stop", "clipPath", "title", "desc",
    ];

    private readonly string _file;
    /// <summary>
    /// Null when the file is drawn in one colouring only; DrawingLoader gets it along with the
    /// file.
    /// </summary>
    private readonly string? _color;
    private readonly List<PictureProblem> _problems = [];

    /// <summary>
    /// The order matters: Load needs the file and colour, ReadBox needs Root, and both may already
    /// add problems.
    /// </summary>
    private SvgFile(string file, string key, string? color = null)
    {
        _file = file;
        _color = color;
        Key = key;
        Root = Load();
        Box = ReadBox();
        if (!KeyPattern().IsMatch(key))
        {
            Refuse(Root, $"'{key}' is no name for a picture. Use a folder, lower case letters, digits and underscores.");
        }

        // Only local names are compared, so a namespace prefix makes no difference.
        foreach (var element in Root.DescendantsAndSelf().Where(element => !KnownElements.Contains(element.Name.LocalName)))
        {
            Refuse(element, $"<{element.Name.LocalName}> is not allowed. Draw it with paths, basic shapes, gradients and clip paths.");
        }
    }

    public string Key { get; }

    public XElement Root { get; }

    /// <summary>The viewBox.</summary>
    public Rectangle Box { get; }

    public IReadOnlyList<PictureProblem> Problems => _problems;

    /// <summary>The drawing, or one for each colour of the pieces if it asks for them with data-colors.</summary>
    public static IEnumerable<SvgFile> Read(string file, string key) => PieceColors.Wants(File.ReadAllText(file))
        ? PieceColors.Names.Select(color => new SvgFile(file, $"{key}_{color}", color))
        : [new SvgFile(file, key)];

    /// <summary>The whole drawing, and once more for each turn that it asks for with data-turns.</summary>
    public IEnumerable<Drawing> Drawings()
    {
        // Runs when the answer is enumerated, not when the method is called, and again at each
        // further enumeration.
        CheckReferences(Root);
        yield return ToDrawing(Key, Root, Root);
        // data-turns="90 180" gives KEY_90 and KEY_180; without the attribute there are no turns.
        foreach (var turn in ((string?)Root.Attribute("data-turns") ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // The middle of the viewBox, so that the picture turns in place: a box of '0 0 5 5'
            // gives '2.5 2.5'. Dividing by a whole 2 would lose the half.
            var middle = FormattableString.Invariant($"{Box.X + (Box.Width / 2f)} {Box.Y + (Box.Height / 2f)}");
            // Elements that already have a parent are copied when they are added to another, so
            // Root stays as it was for the next turn. The new elements have no line number, which
            // is why Root is passed on as the place.
            var turned = new XElement(Root.Name.Namespace + "g", new XAttribute("transform", $"rotate({turn} {middle})"), Root.Elements());
            yield return ToDrawing($"{Key}_{turn}", new XElement(Root.Name, Root.Attributes(), turned), Root);
        }
    }

    /// <param name="document">As much of the file as the picture needs.</param>
    /// <param name="place">Where the file draws the picture.</param>
    public Drawing ToDrawing(string key, XElement document, XElement place) =>
        new(key, document.ToString(SaveOptions.DisableFormatting), Box.Size, new Vector2(0.5f), _file, Line(place));

    /// <summary>Refuses what these elements, which are rendered together, use but do not define.</summary>
    public void CheckReferences(params IEnumerable<XElement> elements)
    {
        // The elements are taken together, so one may use what another defines.
        var all = elements.SelectMany(element => element.DescendantsAndSelf()).ToList();
        var known = all.Select(element => (string?)element.Attribute("id")).ToHashSet();
        foreach (var attribute in all.Attributes())
        {
            // A link counts with or without '#': both '#gem' and 'gem' need an element with the id
            // 'gem'. Any other attribute counts only if its whole value has the form 'url(#gem)'.
            var pattern = attribute.Name.LocalName == "href" ? LinkPattern() : PaintPattern();
            if (pattern.Match(attribute.Value) is { Success: true } reference && !known.Contains(reference.Groups[1].Value))
            {
                Refuse(attribute.Parent!, $"'{attribute.Value}' leads nowhere. Define it in the file's <defs>.");
            }
        }
    }

    /// <summary>
    /// Spaces and commas both separate. The array has the asked length even after a refusal: a
    /// wrong count leaves it all zero, and a word that is no number leaves zero there and after it.
    /// Callers can go on without a check.
    /// </summary>
    public float[] ReadNumbers(XElement element, string attribute, int count)
    {
        var words = ((string?)element.Attribute(attribute) ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[count];
        if (words.Length != count || !words.Index().All(word => float.TryParse(word.Item, CultureInfo.InvariantCulture, out numbers[word.Index])))
        {
            Refuse(element, $"{attribute} takes {count} numbers.");
        }

        return numbers;
    }

    public void Refuse(XElement element, string advice) => _problems.Add(new PictureProblem(_file, Line(element), advice));

    private XElement Load()
    {
        try
        {
            return DrawingLoader.Load(_file, _color);
        }
        catch (XmlException wrong)
        {
            // A file that is no XML gives this one problem. The tiny drawing answered instead has
            // a fitting viewBox, so ReadBox adds no second complaint.
            _problems.Add(new PictureProblem(_file, wrong.LineNumber, wrong.Message));
            return new XElement("svg", new XAttribute("viewBox", "0 0 1 1"), new XAttribute("width", 1), new XAttribute("height", 1));
        }
    }

    private Rectangle ReadBox()
    {
        var box = ReadNumbers(Root, "viewBox", 4);
        // Width and height are compared as text: for a viewBox of '0 0 100 60' a width of '100'
        // passes, but '100.0' and '100px' are refused.
        if (box[2] < 1 || box[3] < 1 || (string?)Root.Attribute("width") != box[2].ToString(CultureInfo.InvariantCulture)
            || (string?)Root.Attribute("height") != box[3].ToString(CultureInfo.InvariantCulture))
        {
            Refuse(Root, "Give the drawing a viewBox, and a width and height equal to it: the design size in whole pixels.");
        }

        // After a refusal the sides may be 0 or less; at least 1 keeps the size usable until the
        // problems are shown.
        return new Rectangle((int)box[0], (int)box[1], Math.Max(1, (int)box[2]), Math.Max(1, (int)box[3]));
    }

    private static int Line(XElement element) => ((IXmlLineInfo)element).LineNumber;

    /// <summary>
    /// Asks for at least one folder: 'board/tile_1' passes, 'tile' and 'Board/tile' do not.
    /// PictureSettings takes the atlas from the part before the last slash.
    /// </summary>
    [GeneratedRegex("^[a-z0-9_]+(/[a-z0-9_]+)+$")]
    private static partial Regex KeyPattern();

    [GeneratedRegex("^#?(.+)$")]
    private static partial Regex LinkPattern();

    /// <summary>
    /// The group holds the id alone, without 'url(#' and the bracket.
    /// </summary>
    [GeneratedRegex(@"^url\(#(.+)\)$")]
    private static partial Regex PaintPattern();
}
