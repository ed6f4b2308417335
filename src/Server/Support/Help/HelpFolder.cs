/*
 * Answers help requests from a folder on disk. Lists go through Answer, which finds the language's
 * folder, reads it as a HelpLibrary and writes the chosen part as JSON; GetPage does the same for
 * one article as HTML. Every folder is looked up by Find, and a language without one gets the
 * English articles. If there is neither, or no help folder is set, the answer is 404.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Murvel.Shared.Authoring;

namespace Murvel.Server.Support;

/// <summary>Serves the articles of the help centre, which lie in a folder for each language, and their pictures.</summary>
public sealed partial class HelpFolder(string? folder)
{
    private const string Fallback = "English";
    private const string Pictures = "pictures";

    /// <summary>Articles of one answer.</summary>
    private const int PageSize = 100;

    public IResult GetCategories(string language) => Answer(language, help =>
        JsonSerializer.SerializeToNode(new(help.Categories), HelpJson.Default.HelpAnswerHelpCategory));

    public IResult GetSections(string language) => Answer(language, help =>
        JsonSerializer.SerializeToNode(new(help.Sections), HelpJson.Default.HelpAnswerHelpSection));

    /// <param name="page">From 1 on.</param>
    public IResult GetArticles(string language, int page) => Answer(language, help =>
    {
        // Names the next page, or nothing on the last. With 250 articles, page 2 gives "3", as 200
        // < 250, and page 3 gives an empty string; with exactly 200, page 2 is already the last.
        var next = page * PageSize < help.Articles.Count ? (page + 1).ToString(CultureInfo.InvariantCulture) : string.Empty;
        // Page 3 skips 200 articles and takes up to 100; a page past the end has an empty list.
        return JsonSerializer.SerializeToNode(
            new([.. help.Articles.Skip((page - 1) * PageSize).Take(PageSize)], next), HelpJson.Default.HelpAnswerHelpArticle);
    });

    /// <summary>One article as a page for a browser, which can't draw the game's own pictures.</summary>
    public IResult GetPage(string language, string name) =>
        (Find(language) ?? Find(Fallback)) is { } folder && HelpLibrary.Read(folder.FullName).Articles.FirstOrDefault(each => each.Name == name) is { } article
            ? Results.Text(
                $"""
                <!doctype html>
                <html dir="auto"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>{article.Title}</title>
                <body style="max-width: 40em; margin: 2em auto; padding: 0 1em; font: 1.1em/1.5 sans-serif">
                <h1>{article.Title}</h1>
                {DrawnPicture.Replace(article.Body, "").Replace("<img src=\"", "<img width=\"100%\" src=\"../../pictures/", StringComparison.Ordinal)}
                """,
                "text/html")
            : Results.NotFound();

    /// <summary>Takes the name from the folder's listing, so a request can't lead out of it.</summary>
    public IResult GetPicture(string name) =>
        Find(Pictures)?.EnumerateFiles().FirstOrDefault(file => file.Name == name) is { } file
            ? Results.File(file.FullName, "application/octet-stream")
            : Results.NotFound();

    /// <summary>
    /// GetPage removes these tags before it puts the pictures' path into the remaining ones. The
    /// other way round, the changed tags would no longer match this pattern.
    /// </summary>
    [GeneratedRegex("<img src=\"picture/[^\"]*\">")]
    private static partial Regex DrawnPicture { get; }

    private IResult Answer(string language, Func<HelpLibrary, JsonNode?> describe) =>
        (Find(language) ?? Find(Fallback)) is { } articles
            ? Results.Text(describe(HelpLibrary.Read(articles.FullName))!.ToJsonString(), "application/json")
            : Results.NotFound();

    /// <summary>
    /// Compares the name with the folders that exist instead of building a path from it, so "..",
    /// which no listing contains, finds nothing. The match is exact, including upper and lower
    /// case.
    /// </summary>
    private DirectoryInfo? Find(string name) => folder is not null && Directory.Exists(folder)
        ? new DirectoryInfo(Path.GetFullPath(folder)).EnumerateDirectories().FirstOrDefault(each => each.Name == name)
        : null;
}
