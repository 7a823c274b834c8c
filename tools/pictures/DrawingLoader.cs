using System.Xml.Linq;

namespace Brindlecourt.Pictures;

/// <summary>Reads a drawing, in one colour if it comes in six, together with the drawings that it takes in.</summary>
public static class DrawingLoader
{
    // A drawing that takes in itself would never end. What is left over is refused as a wrong reference.
    private const int MaxDepth = 4;

    public static XElement Load(string file, string? color, int depth = 0)
    {
        var text = File.ReadAllText(file);
        var root = XDocument.Parse(
            color != null && PieceColors.Wants(text) ? PieceColors.Recolor(text, color) : text,
            LoadOptions.SetLineInfo).Root!;
        foreach (var (index, use) in root.Descendants().Where(element => element.Name.LocalName == "use").ToList().Index())
        {
            // Either the whole file or one of its groups, as in brindle.svg#hat.
            var link = ((string?)use.Attribute("href") ?? "").Split('#');
            var other = Path.Combine(Path.GetDirectoryName(file)!, link[0]);
            if (depth < MaxDepth && other.EndsWith(".svg", StringComparison.Ordinal) && File.Exists(other))
            {
                var drawing = Load(other, (string?)use.Attribute("data-color") ?? color, depth + 1);
                if (link.Length == 1 || KeepOnly(drawing, link[1]))
                {
                    KeepApart(drawing, $"{index}-");
                    use.Name = use.Name.Namespace + "g";
                    use.Attribute("href")!.Remove();
                    use.Add(drawing.Elements());
                }
            }
        }

        return root;
    }

    private static bool KeepOnly(XElement drawing, string id)
    {
        drawing.Elements().Where(element => element.Name.LocalName != "defs" && (string?)element.Attribute("id") != id).Remove();
        var group = drawing.Elements().FirstOrDefault(element => element.Name.LocalName != "defs");
        group?.SetAttributeValue("display", null);
        return group != null;
    }

    /// <summary>Two drawings in one document may not use the same ids.</summary>
    private static void KeepApart(XElement drawing, string prefix)
    {
        foreach (var attribute in drawing.Descendants().Attributes())
        {
            attribute.Value = attribute.Name.LocalName switch
            {
                "id" => prefix + attribute.Value,
                "href" => attribute.Value.Replace("#", "#" + prefix, StringComparison.Ordinal),
                _ => attribute.Value.Replace("url(#", "url(#" + prefix, StringComparison.Ordinal),
            };
        }
    }
}
