/*
 * Turns the HTML of an article into a flat list of components, and titles into plain text.
 * ParseHtml loads the document and lets a Page walk the tree: Add decides by element name, passes
 * a Style down to the children, and AddText writes text with that style. A Page tracks whether the
 * current line is still empty, and this one flag governs both line breaks and the trimming of
 * leading spaces. Only tables nest: their rows hold the components of their cells. The rest of the
 * class joins components into text with interface tags.
 */
using System.Net;
using System.Text.RegularExpressions;
using HtmlAgilityPack;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Platform.Assets;

namespace Murvel.Client.Support;

/// <summary>
/// Takes the HTML of an article apart. It knows what a help desk's editor writes; of everything else it keeps the text. Articles come from
/// outside, so nothing in them can break it or reach further than the page.
/// </summary>
public static partial class Brk_ZendeskHtmlHandler
{
    /// <summary>Follows what leads out of the help centre.</summary>
    public const string ExternalMark = " (extlink) ";

    private const string Bullet = "  • ";

    /// <summary>For a list within another.</summary>
    private const string DeeperBullet = "      • ";

    /// <summary>The emoji among the first 65,536 signs, but for the digits of key caps.</summary>
    private const string Symbols =
        @"\u00A9\u00AE\u203C\u2049\u2122\u2139\u2194-\u2199\u21A9\u21AA\u231A\u231B\u2328\u23CF\u23E9-\u23F3\u23F8-\u23FA\u24C2"
        + @"\u25AA\u25AB\u25B6\u25C0\u25FB-\u25FE\u2600-\u2604\u260E\u2611\u2614\u2615\u2618\u261D\u2620\u2622\u2623\u2626\u262A"
        + @"\u262E\u262F\u2638-\u263A\u2640\u2642\u2648-\u2653\u265F\u2660\u2663\u2665\u2666\u2668\u267B\u267E\u267F\u2692-\u2697"
        + @"\u2699\u269B\u269C\u26A0\u26A1\u26A7\u26AA\u26AB\u26B0\u26B1\u26BD\u26BE\u26C4\u26C5\u26C8\u26CE\u26CF\u26D1\u26D3"
        + @"\u26D4\u26E9\u26EA\u26F0-\u26F5\u26F7-\u26FA\u26FD\u2702\u2705\u2708-\u270D\u270F\u2712\u2714\u2716\u271D\u2721\u2728"
        + @"\u2733\u2734\u2744\u2747\u274C\u274E\u2753-\u2755\u2757\u2763\u2764\u2795-\u2797\u27A1\u27B0\u27BF\u2934\u2935"
        + @"\u2B05-\u2B07\u2B1B\u2B1C\u2B50\u2B55\u3030\u303D\u3297\u3299";

    /// <summary>Elements within each other; no article needs as many.</summary>
    private const int DeepestNesting = 100;

    /// <summary>
    /// Dropped with all they contain, unlike unknown elements, whose children are kept.
    /// </summary>
    private static readonly string[] Ignored = ["script", "style", "title", "head", "#comment"];
    /// <summary>
    /// These end the line before and after their content.
    /// </summary>
    private static readonly string[] Blocks = ["p", "div", "ul", "ol", "blockquote", "pre", "section", "figure", "dl", "dt", "dd"];

    [GeneratedRegex(@"\s+")]
    private static partial Regex Spaces { get; }

    /// <summary>Also all signs beyond the first 65,536, and what colours or joins others: the game's fonts lack most of them.</summary>
    [GeneratedRegex(@"[#*0-9]\uFE0F?\u20E3|[\p{Cs}\uFE0F" + Symbols + @"][\uFE0F\u200D]*")]
    private static partial Regex Emoji { get; }

    /// <summary>One of the game's own icons, which stands within the text.</summary>
    [GeneratedRegex(@"^icon/\w+$", RegexOptions.ECMAScript)]
    private static partial Regex IconPattern { get; }

    /// <exception cref="FormatException">It is nested too deeply to be an article.</exception>
    public static List<Brk_ZendeskHtmlComponent> ParseHtml(string html)
    {
        // The limit also bounds the recursion of AddAll and Add, which goes one level deeper for
        // each nested element.
        var document = new HtmlDocument { OptionMaxNestedChildNodes = DeepestNesting };
        try
        {
            // Whatever the parser throws becomes a FormatException, the one failure callers need
            // to expect; running out of memory passes through.
            document.LoadHtml(html);
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            throw new FormatException("an article can't be read", e);
        }

        var page = new Page();
        page.AddAll(document.DocumentNode, default);
        // Closes the last line if the article ends in text without a block around it.
        page.EndLine();
        return page.Components;
    }

    /// <summary>A title or a name in plain text.</summary>
    public static string ClearHtmlText(string text) => Decode(text).Trim();

    /// <summary>
    /// The order matters. Entities are decoded first, so an emoji written as one is found too.
    /// Emoji go before spaces are merged, so the two spaces left around a removed sign become one:
    /// "a ⭐ b" turns into "a b". Non-breaking spaces and line ends count as spaces.
    /// </summary>
    private static string Decode(string text) => Spaces.Replace(Emoji.Replace(WebUtility.HtmlDecode(text), ""), " ");

    /// <summary>What the elements around a text make of it.</summary>
    private readonly record struct Style(bool IsBold, bool IsItalic, string? Link, int ListDepth);

    /// <summary>
    /// Collects the components of one article, or of one table row.
    /// </summary>
    private sealed class Page
    {
        /// <summary>Nothing but breaks since the line began, so a space would be seen as an indentation.</summary>
        private bool _isLineEmpty = true;

        public List<Brk_ZendeskHtmlComponent> Components { get; } = [];

        /// <summary>
        /// Style is a value, and "with" makes a changed copy, so bold or a link reaches the
        /// children of an element but not its siblings.
        /// </summary>
        public void AddAll(HtmlNode parent, Style style)
        {
            foreach (var node in parent.ChildNodes)
                Add(node, style);
        }

        /// <summary>Several ends in a row are one.</summary>
        public void EndLine()
        {
            // Two paragraphs "a" and "b" give text, break, text, break: the end of the first
            // writes a break, and the start of the second finds the line empty and adds none.
            if (!_isLineEmpty)
                Components.Add(new(ZendeskHtmlComponentType.LINEBREAK));
            _isLineEmpty = true;
        }

        private void Add(HtmlNode node, Style style)
        {
            // The first matching case wins, so the cases with a condition must stand before the
            // general ones. An iframe without a source falls through to the default.
            switch (node.Name)
            {
                case "#text":
                    AddText(Decode(node.InnerText), style);
                    break;
                case "b" or "strong" or "th":
                    AddAll(node, style with { IsBold = true });
                    break;
                case "i" or "em":
                    AddAll(node, style with { IsItalic = true });
                    break;
                case "a":
                    AddAll(node, style with { Link = Address(node, "href") });
                    // Only full addresses get the mark, not the names of other articles. A link
                    // around nothing but a picture has no text and gets none either. The mark
                    // carries the link, so it can be clicked as well.
                    if (Address(node, "href") is var link && link.Contains("://", StringComparison.Ordinal) && ClearHtmlText(node.InnerText).Length > 0)
                        AddText(ExternalMark, style with { Link = link });
                    break;
                case "br":
                    EndLine();
                    break;
                case "h1" or "h2" or "h3" or "h4" or "h5" or "h6":
                    EndLine();
                    // Only the plain text is kept; links, pictures and styles within a heading are
                    // lost. The line stays empty, so no break follows the heading.
                    if (ClearHtmlText(node.InnerText) is { Length: > 0 } header)
                        Components.Add(new(ZendeskHtmlComponentType.HEADER, header));
                    break;
                case "li":
                    EndLine();
                    // Added directly, because AddText would trim the indentation at the start of a
                    // line. Depth is 1 in an outer list and 2 in a list within it, which gets the
                    // deeper bullet.
                    Components.Add(new(ZendeskHtmlComponentType.TEXT, style.ListDepth > 1 ? DeeperBullet : Bullet));
                    _isLineEmpty = false;
                    AddAll(node, style);
                    EndLine();
                    break;
                case "img" when IconPattern.IsMatch(Address(node, "src")):
                    Components.Add(new(ZendeskHtmlComponentType.ICON) { Source = Address(node, "src") });
                    // An icon is part of the line, so a space after it must be kept.
                    _isLineEmpty = false;
                    break;
                case "img":
                    // Other pictures stand on their own, so the text before them ends here.
                    EndLine();
                    Components.Add(new(ZendeskHtmlComponentType.IMAGE, node.GetAttributeValue("alt", ""))
                    {
                        Source = Address(node, "src"), Link = style.Link ?? "",
                    });
                    break;
                case "iframe" when Address(node, "src") is { Length: > 0 } video:
                    AddText("ui_help_center_video".ToLocalized() + ExternalMark, style with
                    {
                        Link = video.StartsWith("http", StringComparison.Ordinal) ? video : "https://" + video.TrimStart('/'),
                    });
                    break;
                case "table":
                    AddTable(node, style);
                    break;
                case var name when Ignored.Contains(name):
                    break;
                case var name when Blocks.Contains(name):
                    EndLine();
                    // Only real lists add to the depth; other blocks pass the style on unchanged.
                    AddAll(node, name is "ul" or "ol" ? style with { ListDepth = style.ListDepth + 1 } : style);
                    EndLine();
                    break;
                default:
                    AddAll(node, style);
                    break;
            }
        }

        private void AddText(string text, Style style)
        {
            // Line ends and indentation between blocks arrive here as one space. At the start of a
            // line it is trimmed to nothing and skipped; within a line it stays, as it may part
            // two words.
            if (_isLineEmpty)
                text = text.TrimStart();
            if (text.Length == 0)
                return;
            _isLineEmpty = false;
            Components.Add(new(string.IsNullOrEmpty(style.Link) ? ZendeskHtmlComponentType.TEXT : ZendeskHtmlComponentType.LINK, text)
            {
                Link = style.Link ?? "", IsBold = style.IsBold, IsItalic = style.IsItalic,
            });
        }

        private void AddTable(HtmlNode table, Style style)
        {
            EndLine();
            var rows = new List<Brk_ZendeskHtmlComponent>();
            // Searches below the direct children, since rows may stand within a thead or tbody.
            foreach (var row in table.Descendants("tr"))
            {
                // Stands between rows, not after the last.
                if (rows.Count > 0)
                    rows.Add(new(ZendeskHtmlComponentType.ROWBREAK));
                // A page for each row keeps its line state apart from the text around the table.
                var cells = new Page();
                foreach (var cell in row.ChildNodes.Where(static node => node.Name is "td" or "th"))
                {
                    cells.Add(cell, style);
                    // Follows each cell, the last included: cells "a" and "b" give text, column
                    // break, text, column break.
                    cells.Components.Add(new(ZendeskHtmlComponentType.COLUMNBREAK));
                    // The next cell starts afresh, so its leading spaces are trimmed.
                    cells._isLineEmpty = true;
                }

                rows.Add(new(ZendeskHtmlComponentType.TABLE_ROW) { Children = cells.Components });
            }

            if (rows.Count > 0)
                Components.Add(new(ZendeskHtmlComponentType.TABLE) { Children = rows });
        }

        /// <summary>The parser leaves attributes as they are written.</summary>
        private static string Address(HtmlNode node, string attribute) => WebUtility.HtmlDecode(node.GetAttributeValue(attribute, "")).Trim();
    }
}
