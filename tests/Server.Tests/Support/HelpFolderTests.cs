/*
 * Asks a test server for help articles through its web addresses and checks listing, paging, the
 * fallback to English and the refusal of paths that lead elsewhere. InitializeAsync has Write put
 * an English help folder on disk before the server starts, and AskAsync and PageAsync read the
 * JSON answers.
 */
using System.Text.Json.Nodes;

namespace Murvel.Server.Tests.Support;

public sealed class HelpFolderTests : IAsyncLifetime
{
    private TestServer _server = null!;

    public async ValueTask InitializeAsync()
    {
        _server = await TestServer.StartAsync(static options =>
        {
            // The folder lies beside the data folder. No option names the help itself: it is found
            // from PackagesFolder, two levels up from content/Resources/Packages and then down
            // into help.
            var content = Path.Combine(options.DataFolder, "..", "content");
            Write(Directory.CreateDirectory(Path.Combine(content, "help", "English")).FullName);
            return options with { PackagesFolder = Path.Combine(content, "Resources", "Packages") };
        });
    }

    private static void Write(string folder)
    {
        // With 100 articles to a page, 230 give two full pages and one of 30. The second section
        // is left empty on purpose and is still listed.
        var names = Enumerable.Range(0, 230).Select(i => $"a{i}").ToList();
        names.ForEach(name => File.WriteAllText(Path.Combine(folder, name + ".html"), $"<title>Title {name}</title>\n<p>Body</p>"));
        File.WriteAllText(
            Path.Combine(folder, "contents.json"),
            $$"""[{ "category": "A", "section": "B", "articles": ["{{string.Join("\", \"", names)}}"] }, { "category": "A", "section": "C", "articles": [] }]""");
    }

    public ValueTask DisposeAsync() => _server.DisposeAsync();

    [Fact]
    public async Task GivesTheArticlesPageByPageInEnglishWhereALanguageIsMissing()
    {
        // No Finnish folder exists, so the English one answers. Both entries of contents.json name
        // category A, which must be listed once.
        Assert.Equal("A", (string?)(await AskAsync("Finnish/categories"))["list"]!.AsArray().Single()!["name"]);
        Assert.Equal(2, (await AskAsync("English/sections"))["list"]!.AsArray().Count);
        // The next page is given as text, and an empty text marks the last page.
        Assert.Equal(((100, "2"), (100, "3"), (30, "")), (await PageAsync(1), await PageAsync(2), await PageAsync(3)));
    }

    [Fact]
    public async Task ABrowserSeesAnArticleAsAPage() => Assert.Contains("<h1>Title a7</h1>\n<p>Body</p>", await _server.GetAsync("help/English/pages/a7"));

    /// <summary>
    /// The escaped slash %2F keeps a path with ".." inside one segment of the address, so it
    /// reaches the server's own handling of names. Each article written above contains "Body", so a
    /// reply without it holds none of them.
    /// </summary>
    [Theory]
    [InlineData("help/English/pages/..%2FEnglish%2Fa1")]
    [InlineData("help/..%2F..%2Fdata/categories")]
    [InlineData("help/pictures/..%2FEnglish%2Fa1.html")]
    [InlineData("help/pictures/none.png")]
    public async Task NothingElseIsServed(string path) => Assert.DoesNotContain("Body", await _server.GetAsync(path));

    private async Task<(int Count, string? Next)> PageAsync(int page)
    {
        var answer = await AskAsync($"English/articles/{page}");
        return (answer["list"]!.AsArray().Count, (string?)answer["nextPage"]);
    }

    private async Task<JsonNode> AskAsync(string path) => JsonNode.Parse(await _server.GetAsync("help/" + path))!;
}
