using System.Xml;
using System.Xml.Linq;

namespace Brindlecourt.Engine;

/// <summary>A mistake in a template, with its place and what would be right.</summary>
public sealed class TemplateException(string file, int line, string advice, Exception? cause = null)
    : Exception($"{file}({line}): {advice}", cause)
{
    public TemplateException(XObject where, string advice, Exception? cause = null)
        : this(new Uri(where.BaseUri).LocalPath, ((IXmlLineInfo)where).LineNumber, advice, cause)
    {
    }

    public string File => file;

    public int Line => line;

    public string Advice => advice;
}
