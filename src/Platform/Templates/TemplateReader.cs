/*
 * Parses XML text recursively into a tree of nodes, each element and attribute with its line and
 * column. Malformed XML discards the whole tree, while stray text is only reported and skipped.
 */
using System.Xml;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Templates;

/// <summary>Reads a template's text into nodes that know their places.</summary>
internal static class TemplateReader
{
    /// <summary>Null when the text isn't well-formed; the reason is among the problems then.</summary>
    public static TemplateNode? Read(TextReader text, string file, ProblemList problems)
    {
        try
        {
            using var xml = XmlReader.Create(text, new XmlReaderSettings { IgnoreComments = true, IgnoreWhitespace = true });
            xml.MoveToContent();
            return ReadNode(xml, file, problems);
        }
        catch (XmlException error)
        {
            problems.Add(new Place(file, error.LineNumber, error.LinePosition), error.Message);
            return null;
        }
    }

    /// <summary>
    /// Expects the reader on a start tag and leaves it on whatever follows the element's end.
    /// </summary>
    private static TemplateNode ReadNode(XmlReader xml, string file, ProblemList problems)
    {
        var node = new TemplateNode(xml.LocalName, Here(xml, file));
        while (xml.MoveToNextAttribute())
            node.Attributes.Add(new TemplateAttribute(xml.LocalName, xml.Value, Here(xml, file)));
        // IsEmptyElement must be asked on the element; on an attribute it is false.
        xml.MoveToElement();
        // An element like <Row/> has no end tag, so the loop below would run on to its parent's.
        if (xml.IsEmptyElement)
        {
            xml.Read();
            return node;
        }
        xml.Read();
        while (xml.NodeType != XmlNodeType.EndElement)
        {
            if (xml.NodeType == XmlNodeType.Element)
            {
                // The inner call has already moved past the child; another Read would skip its
                // next sibling.
                node.Children.Add(ReadNode(xml, file, problems));
                continue;
            }
            if (xml.NodeType is XmlNodeType.Text or XmlNodeType.CDATA)
                problems.Add(Here(xml, file), $"text inside <{node.Name}>: values are written as attributes");
            xml.Read();
        }
        xml.Read();
        return node;
    }

    private static Place Here(XmlReader xml, string file)
    {
        // Gives the place of the current node, so it is the attribute's own while the reader
        // stands on one.
        var position = (IXmlLineInfo)xml;
        return new Place(file, position.LineNumber, position.LinePosition);
    }
}
