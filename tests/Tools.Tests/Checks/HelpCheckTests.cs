/*
 * Compares the help articles of two languages by way of HelpCheck. Write lays out a small help
 * folder for a language, Check runs the checker over it and turns its problems into text. English
 * is the measure: the German articles must have the same links, paragraphs and order of contents,
 * and what they point to must exist.
 */
using Murvel.Tools.Checks;

namespace Murvel.Tools.Tests.Checks;

public sealed class HelpCheckTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("murvel").FullName;

    /// <summary>
    /// xUnit makes a new instance for each case, so each has a folder of its own to delete.
    /// </summary>
    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// The English article has one link, one paragraph and one picture, and each German text but
    /// the first departs from that or names something that doesn't exist. Without its link, for
    /// example, the links are '' instead of 'b'.
    /// </summary>
    [Theory]
    [InlineData("<p>Eins <a href='b'>zwei</a></p><img src='picture/hen'>", null)]
    [InlineData("<p>Eins</p><img src='picture/hen'>", "a.html: error: its links are '', but 'b' in English")]
    [InlineData("<p>Eins <a href='b'>zwei</a></p><p>Drei</p><img src='picture/hen'>", "a.html: error: its paragraphs and lines are '2', but '1' in English")]
    [InlineData("<p>Eins <a href='c'>zwei</a></p><img src='picture/hen'>", "a.html: error: no article 'c'")]
    [InlineData("<p>Eins <a href='b'>zwei</a></p><img src='picture/cow'>", "a.html: error: nothing at picture/cow")]
    [InlineData("<p>Eins <a href='b'>zwei</a></p><img src='cow.png'>", "a.html: error: no picture 'cow.png' in content/help/pictures")]
    public void EachLanguageHasTheSameArticles(string german, string? problem)
    {
        Write("English", "a b", "<p>One <a href='b'>two</a></p><img src='picture/hen'>");
        Write("German", "a b", german);
        // Every text starts with an empty one, so this line proves nothing when no problem is
        // expected; the next one does.
        Assert.StartsWith(problem is null ? "" : "content/help/German/" + problem, Check().FirstOrDefault() ?? "");
        Assert.Equal(problem is null, Check().Length == 0);
    }

    [Fact]
    public void AnArticleThatIsMissingOrOutOfPlaceIsTold()
    {
        Write("English", "a b", "");
        Write("German", "b", "");
        Assert.Equal(
            [
                "content/help/German/contents.json: error: it doesn't list the same articles in the same sections as the one in English",
                "content/help/German/a.html: error: contents.json doesn't list this article",
            ],
            Check());
    }

    /// <summary>
    /// The lookup answers null for the one address that exists and a message for any other.
    /// </summary>
    private string[] Check() =>
        [.. new HelpCheck(_folder, address => address == "picture/hen" ? null : $"nothing at {address}").Check().Select(problem => problem.ToString())];

    /// <summary>
    /// Writes both articles whatever the contents list, which is how 'a' comes to be unlisted in
    /// German. The names are parted by a space: "a b" becomes the two entries "a" and "b".
    /// </summary>
    private void Write(string language, string articles, string body)
    {
        var folder = Directory.CreateDirectory(Path.Combine(_folder, "help", language)).FullName;
        File.WriteAllText(Path.Combine(folder, "a.html"), "<title>A</title>" + body);
        File.WriteAllText(Path.Combine(folder, "b.html"), "<title>B</title>");
        File.WriteAllText(
            Path.Combine(folder, "contents.json"),
            $$"""[{ "category": "C", "section": "S", "articles": ["{{articles.Replace(" ", "\", \"")}}"] }]""");
    }
}
