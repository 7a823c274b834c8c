using System.Xml;
using System.Xml.Linq;

namespace Brindlecourt.Engine;

/// <summary>A mistake in a file that people write, with its place and what would be right.</summary>
public sealed class ContentException(string file, int line, string advice, Exception? cause = null)
    : Exception($"{file}({line}): {advice}", cause)
{
    public ContentException(XObject where, string advice, Exception? cause = null)
        : this(new Uri(where.BaseUri).LocalPath, ((IXmlLineInfo)where).LineNumber, advice, cause)
    {
    }

    public string File => file;

    public int Line => line;

    public string Advice => advice;
}
