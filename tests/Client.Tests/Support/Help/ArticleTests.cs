/*
 * Checks how help articles are read from HTML, turned into text for the interface and searched.
 * ParseHtml yields a tree of components, which Show writes as one short string so that a case can
 * compare the whole result at once. In that notation "#" starts a header, "|" is a line break,
 * "{a;b;}" a table row, "[text>link]" a link, "(x)" an icon and "<x>" an image; Dress marks bold
 * with "*" and italics with "/".
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Platform.Ui;
using Murvel.Shared.Authoring;

namespace Murvel.Client.Tests.Support;

public sealed class ArticleTests
{
    /// <summary>
    /// Some cases guard limits: "icon/../x" leaves the icon folder and becomes an image,
    /// "&amp;amp;lt;" is decoded only once, and the digit of a keycap emoji goes while the plain
    /// "12" and "#tag" stay.
    /// </summary>
    [Theory]
    [InlineData("<p>One</p><p>Two</p>", "One|Two|")]
    [InlineData("<p>A <strong>bold</strong>, <em>soft</em> word</p>", "A *bold*, /soft/ word|")]
    [InlineData("<ul><li>One</li><li>Two<ul><li>Deeper</li></ul></li></ul>", "  • One|  • Two|      • Deeper|")]
    [InlineData("<h2>Over  it</h2><h5>Small</h5>text", "#Over it#Smalltext|")]
    [InlineData("see <a href='https://a.b/?x=1&amp;y=2'>there</a>", "see [there>https://a.b/?x=1&y=2][ (extlink) >https://a.b/?x=1&y=2]|")]
    [InlineData("Before <img src='a.png' alt='A'> after", "Before |<a.png>after|")]
    [InlineData("<a href='x'><img src='a.png'></a>", "<a.png>x>")]
    [InlineData("An <img src='icon/axe'> axe, no <img src='icon/../x'>", "An (icon/axe) axe, no |<icon/../x>")]
    [InlineData("<table><tr><td>10</td><td>10</td><td></td></tr><tbody><tr><th>x</th></tr></tbody></table>", "{10;10;;}{*x*;}")]
    [InlineData("&lt;b&gt; is &amp;lt;b&amp;gt;", "<b> is &lt;b&gt;|")]
    [InlineData("<script>alert(1)</script><!-- x --><style>p{}</style>😀Hi &#128512;there", "Hi there|")]
    [InlineData("\u2705 Done 1\uFE0F\u20E3 12 #tag\u2764\uFE0F\u200D\U0001F525", "Done 12 #tag|")]
    [InlineData("<p>un<b>closed <i>tags", "un*closed **/tags/*|")]
    public void EveryPartIsReadOnce(string html, string expected) => Assert.Equal(expected, Show(Brk_ZendeskHtmlHandler.ParseHtml(html)));

    /// <summary>
    /// A literal "&lt;" is wrapped so that the interface doesn't take it for a tag, and tags left
    /// open are closed.
    /// </summary>
    [Theory]
    [InlineData("a < b<br>next", "a <noparse><</noparse> b\nnext")]
    [InlineData("An <img src='icon/axe'> <b>axe</b>", "An <sprite name=\"icon/axe\"> <b>axe</b>")]
    [InlineData("<b>cut", "<b>cut</b>")]
    public void AParagraphIsOneTextForTheInterface(string html, string expected) =>
        Assert.Equal(expected, Brk_ZendeskHtmlHandler.HandleHtmlComponents(Brk_ZendeskHtmlHandler.ParseHtml(html), default).Trim());

    /// <summary>
    /// Only the inside of the first innermost pair is kept and the text around it is dropped; a tag
    /// without its end is left alone.
    /// </summary>
    [Theory]
    [InlineData("plain", "plain")]
    [InlineData("x <B>one</B> <b>two</b>", "one")]
    [InlineData("<b><i>in</i> out</b>", "in")]
    [InlineData("<b>open", "<b>open")]
    public void FontTagsAreRemoved(string text, string expected) => Assert.Equal(expected, Brk_ZendeskHtmlHandler.RemoveFontTags(text));

    [Fact]
    public void APageThatIsNestedWithoutEndHurtsNobody()
    {
        // Deep enough to exhaust the stack of a careless recursion, which .NET can't catch; a
        // FormatException can be handled.
        var html = string.Concat(Enumerable.Repeat("<div>", 100_000));
        Assert.Throws<FormatException>(() => Brk_ZendeskHtmlHandler.ParseHtml(html));
    }

    /// <summary>
    /// "mu" finds "mud" and "mushrooms"; "muse" finds nothing, as "amuse" only contains it. Case
    /// doesn't matter, and the order of the ids is part of the result.
    /// </summary>
    [Theory]
    [InlineData("mu", "2 1")]
    [InlineData("muse", "")]
    [InlineData("wood", "1 2")]
    [InlineData("bold", "1")]
    [InlineData("", "")]
    public void TheSearchFindsWordsThatContainTheTemplateAndBeginAsItDoes(string template, string expected)
    {
        var model = new Brk_ZendeskHelpCenterModel();
        string[] bodies = ["<b>Bold</b> mushrooms (wood)", "Wood, and <i>(mud)</i>: amuse"];
        foreach (var (i, body) in bodies.Index())
            model.FillArticle(new HelpArticle(i + 1, 1, $"a{i}", "Title", body));
        var search = new Brk_ZendeskFastSearchProvider();
        search.Fill(model);
        Assert.Equal(expected, string.Join(' ', search.GetArticlesByTemplate(template)));
    }

    /// <summary>
    /// Calls itself for tables and rows. Types without a case vanish from the result.
    /// </summary>
    private static string Show(IEnumerable<Brk_ZendeskHtmlComponent> parts) => string.Concat(parts.Select(part => part.Type switch
    {
        ZendeskHtmlComponentType.HEADER => "#" + part.Text,
        ZendeskHtmlComponentType.TEXT => Dress(part),
        ZendeskHtmlComponentType.LINK => $"[{part.Text}>{part.Link}]",
        ZendeskHtmlComponentType.ICON => $"({part.Source})",
        ZendeskHtmlComponentType.IMAGE => $"<{part.Source}>{(part.Link.Length > 0 ? part.Link + ">" : "")}",
        ZendeskHtmlComponentType.TABLE => Show(part.Children),
        ZendeskHtmlComponentType.TABLE_ROW => "{" + Show(part.Children) + "}",
        ZendeskHtmlComponentType.COLUMNBREAK => ";",
        ZendeskHtmlComponentType.LINEBREAK => "|",
        _ => "",
    }));

    private static string Dress(Brk_ZendeskHtmlComponent part)
    {
        var text = part.IsItalic ? $"/{part.Text}/" : part.Text;
        return part.IsBold ? $"*{text}*" : text;
    }
}
