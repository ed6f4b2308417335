using System.Text.Json;
using System.Text.RegularExpressions;

namespace Murvel.Shared.Authoring;

/// <summary>
/// The help centre's articles in one language. Each is an HTML file that begins with its title; contents.json puts them in order.
/// </summary>
public sealed partial class HelpLibrary
{
    /// <summary>Leads from an article to the form for reports of faults.</summary>
    public const string ReportLink = "bug_report";

    private const string ContentsFile = "contents.json";

    private readonly List<HelpCategory> _categories = [];
    private readonly List<HelpSection> _sections = [];
    private readonly List<HelpArticle> _articles = [];

    private HelpLibrary()
    {
    }

    public IReadOnlyList<HelpCategory> Categories => _categories;

    public IReadOnlyList<HelpSection> Sections => _sections;

    public IReadOnlyList<HelpArticle> Articles => _articles;

    [GeneratedRegex(@"^\s*<title>(.*?)</title>\s*", RegexOptions.Singleline)]
    private static partial Regex TitlePattern { get; }

    /// <exception cref="FormatException">A file is missing or isn't written as it should be; the message names it.</exception>
    public static HelpLibrary Read(string folder)
    {
        var library = new HelpLibrary();
        foreach (var entry in ReadContents(Path.Combine(folder, ContentsFile)))
        {
            if (library._categories.LastOrDefault() is not { } category || category.Name != entry.Category)
                library._categories.Add(category = new HelpCategory(library._categories.Count + 1, entry.Category));
            var section = new HelpSection(library._sections.Count + 1, category.Id, entry.Section);
            library._sections.Add(section);
            foreach (var name in entry.Articles)
                library._articles.Add(ReadArticle(Path.Combine(folder, name + ".html"), library._articles.Count + 1, section.Id, name));
        }

        return library;
    }

    private static List<Entry> ReadContents(string path)
    {
        try
        {
            return JsonSerializer.Deserialize(File.ReadAllText(path), HelpJson.Default.ListEntry) ?? [];
        }
        catch (Exception e) when (e is JsonException or IOException)
        {
            throw new FormatException($"{path}: {e.Message}", e);
        }
    }

    private static HelpArticle ReadArticle(string path, long id, long sectionId, string name)
    {
        if (!File.Exists(path))
            throw new FormatException($"{path}: there is no such article");
        var text = File.ReadAllText(path);
        var title = TitlePattern.Match(text);
        return title.Success
            ? new HelpArticle(id, sectionId, name, title.Groups[1].Value, text[title.Length..])
            : throw new FormatException($"{path}: an article begins with its <title>");
    }

    public sealed record Entry(string Category, string Section, IReadOnlyList<string> Articles);
}

public sealed record HelpCategory(long Id, string Name);

public sealed record HelpSection(long Id, long CategoryId, string Name);

/// <param name="Name">Of its file; links to it from other articles are made of it.</param>
/// <param name="Body">HTML.</param>
public sealed record HelpArticle(long Id, long SectionId, string Name, string Title, string Body);
