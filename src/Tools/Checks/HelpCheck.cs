/*
 * Checks the help articles of each language against the English ones, and where their links and
 * pictures lead. Check reads all libraries before it compares any, because each comparison needs
 * the English one. CheckLanguage then compares the lists and the parts of each article, and hands
 * each part to CheckPart, which leaves pictures to CheckPicture. The comparisons run only when the
 * result is enumerated, and again each time that it is. Without a readable English library they
 * are left out, but links and pictures are still checked.
 */
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Platform.Textures;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;

namespace Murvel.Tools.Checks;

/// <summary>
/// Checks the help centre's articles: that each language has all of them, made of the same parts as the English one, and that links and
/// pictures lead somewhere.
/// </summary>
/// <param name="content">The folder with all content.</param>
/// <param name="checkAddress">Tells what is wrong with the address of a picture that the game draws.</param>
public sealed class HelpCheck(string content, Func<string, string?> checkAddress)
{
    private const string Original = "English";
    private const string Pictures = "pictures";

    private readonly string _folder = Path.Combine(content, "help");

    public IEnumerable<ContentProblem> Check()
    {
        // Each folder but that of the pictures is a language. If there is no help at all, there is
        // nothing to report.
        var languages = Directory.Exists(_folder)
            ? Directory.GetDirectories(_folder).Select(folder => Path.GetFileName(folder)!).Where(static name => name != Pictures).Order().ToList()
            : [];
        var problems = new List<ContentProblem>();
        var libraries = new Dictionary<string, HelpLibrary>();
        foreach (var language in languages)
        {
            try
            {
                libraries[language] = HelpLibrary.Read(Path.Combine(_folder, language));
            }
            catch (FormatException e)
            {
                // A language that can't be read gives this one problem and is missing from the
                // libraries, so the others are still checked.
                problems.Add(new(new Place($"content/help/{language}"), e.Message));
            }
        }

        return problems.Concat(libraries.SelectMany(library => CheckLanguage(library.Key, library.Value, libraries.GetValueOrDefault(Original))));
    }

    private static List<Brk_ZendeskHtmlComponent> PartsOf(HelpArticle article)
    {
        // Makes a flat list of the tree, each part before its children: a table with one row of
        // one cell gives table, row, cell. Counts thus include parts at any depth.
        return [.. WithChildren(Brk_ZendeskHtmlHandler.ParseHtml(article.Body))];

        static IEnumerable<Brk_ZendeskHtmlComponent> WithChildren(IEnumerable<Brk_ZendeskHtmlComponent> parts) =>
            parts.SelectMany(static part => WithChildren(part.Children).Prepend(part));
    }

    /// <summary>What doesn't depend on the language.</summary>
    private static IEnumerable<(string What, string Value)> Describe(List<Brk_ZendeskHtmlComponent> parts)
    {
        // The pairs of two articles are matched by position, so their number and order must not
        // depend on the article.
        yield return ("headers", Count(ZendeskHtmlComponentType.HEADER));
        yield return ("paragraphs and lines", Count(ZendeskHtmlComponentType.LINEBREAK));
        yield return ("table rows", Count(ZendeskHtmlComponentType.TABLE_ROW));
        yield return ("table cells", Count(ZendeskHtmlComponentType.COLUMNBREAK));
        yield return ("pictures", Join(static part => part.Source));
        yield return ("links", Join(static part => part.Link));

        string Count(ZendeskHtmlComponentType type) => $"{parts.Count(part => part.Type == type)}";
        // Repeats and order don't matter: the pictures b, a, a give "a b", the same as a, b. A
        // translation may thus move a picture, but not leave it out.
        string Join(Func<Brk_ZendeskHtmlComponent, string> address) =>
            string.Join(" ", parts.Select(address).Where(static text => text.Length > 0).Distinct().Order());
    }

    private IEnumerable<ContentProblem> CheckLanguage(string language, HelpLibrary library, HelpLibrary? original)
    {
        // The order counts as well: the same articles in another sequence are a problem.
        if (original is not null && !Order(library).SequenceEqual(Order(original)))
            yield return new(new Place($"content/help/{language}/contents.json"), $"it doesn't list the same articles in the same sections as the one in {Original}");
        var listed = library.Articles.Select(static article => article.Name + ".html").ToHashSet();
        foreach (var file in Directory.GetFiles(Path.Combine(_folder, language), "*.html").Select(Path.GetFileName).Where(file => !listed.Contains(file!)))
            yield return new(new Place($"content/help/{language}/{file}"), "contents.json doesn't list this article");

        foreach (var article in library.Articles)
        {
            var place = new Place($"content/help/{language}/{article.Name}.html");
            var parts = PartsOf(article);
            // A wrong link that stands twice in an article is told once.
            foreach (var problem in parts.SelectMany(part => CheckPart(part, library)).Distinct())
                yield return new(place, problem);
            // An article that English lacks has no model, and the comparison of the lists above
            // has already told of it. English itself is its own model and needs no comparison.
            if (original?.Articles.FirstOrDefault(each => each.Name == article.Name) is not { } model || model == article)
                continue;
            var expected = Describe(PartsOf(model));
            // With 3 headers here and 4 in the model, the pairs differ in "3" and "4", and both
            // numbers go into the message.
            foreach (var (own, other) in Describe(parts).Zip(expected).Where(static pair => pair.First != pair.Second))
                yield return new(place, $"its {own.What} are '{own.Value}', but '{other.Value}' in {Original}");
        }

        static IEnumerable<(long Section, string Name)> Order(HelpLibrary of) => of.Articles.Select(static article => (article.SectionId, article.Name));
    }

    private IEnumerable<string> CheckPart(Brk_ZendeskHtmlComponent part, HelpLibrary library)
    {
        // The report link is a valid target though it isn't taken from the articles, so it is
        // added to the names.
        var names = library.Articles.Select(static article => article.Name).Append(HelpLibrary.ReportLink).ToList();
        if (part.Link.Length > 0 && !IsWebPage(part.Link) && !names.Contains(part.Link))
            yield return $"no article '{part.Link}'{Spelling.Suggest(part.Link, names)}";
        if (part.Source.Length > 0 && !IsWebPage(part.Source) && CheckPicture(part.Source) is { } problem)
            yield return problem;

        // Only http and https count as web pages, which aren't looked up; an address with another
        // scheme is treated like the name of an article or a picture.
        static bool IsWebPage(string address) => Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is "http" or "https";
    }

    private string? CheckPicture(string source)
    {
        // A picture is either one of the game's own, judged by checkAddress, or a file in the
        // folder that all languages share.
        if (SpritesManager.IsAddress(source))
            return checkAddress(source);
        var file = Path.Combine(_folder, Pictures, source);
        if (!File.Exists(file))
            return $"no picture '{source}' in content/help/{Pictures}";
        try
        {
            var (width, height) = PictureSize.Read(File.ReadAllBytes(file));
            // The longer side decides, so a picture that is narrow but very tall is refused as
            // well.
            return Math.Max(width, height) > Brk_ZendeskImageComponent.LargestSide ? $"the picture '{source}' is too large to be shown" : null;
        }
        catch (FormatException e)
        {
            // A file whose size can't be read becomes a problem of the article that shows it.
            return $"'{source}': {e.Message}";
        }
    }
}
