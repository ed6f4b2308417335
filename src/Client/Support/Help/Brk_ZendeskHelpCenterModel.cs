/*
 * Holds the categories, sections and articles of the help centre in memory, with names and titles
 * cleaned to plain text and article bodies already parsed into components. It is filled from the
 * top down: categories, then sections, then one article at a time. Lookups go by id through
 * dictionaries that keep the order of insertion, so the order of filling is also the order of
 * display. The getters hand out the stored lists themselves, so a later fill shows in a list
 * fetched before.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Platform.Pools;
using Murvel.Shared.Authoring;

namespace Murvel.Client.Support;

/// <summary>All articles in one language, taken apart already.</summary>
public sealed class Brk_ZendeskHelpCenterModel
{
    private const string UpdatesSection = "Updates";

    private readonly List<HelpCategory> _categories = [];
    private readonly OrderedDictionary<long, List<HelpSection>> _sections = [];
    private readonly OrderedDictionary<long, List<HelpArticle>> _articles = [];
    private readonly OrderedDictionary<long, HelpArticle> _articleById = [];
    private readonly OrderedDictionary<long, ArticleComponents> _components = [];

    public IReadOnlyCollection<HelpArticle> Articles => _articleById.Values;

    public IReadOnlyList<HelpCategory> GetCategories() => _categories;

    public IReadOnlyList<HelpSection> GetSections(long categoryId) => _sections.GetValueOrDefault(categoryId) ?? [];

    public IReadOnlyList<HelpArticle> GetArticles(long sectionId) => _articles.GetValueOrDefault(sectionId) ?? [];

    public bool TryGetArticle(long id, [NotNullWhen(true)] out HelpArticle? article) => _articleById.TryGetValue(id, out article);

    /// <param name="name">As links have it.</param>
    public bool TryGetArticle(string name, [NotNullWhen(true)] out HelpArticle? article)
    {
        // A scan by exact, case-sensitive name; if two articles share one, the earlier in the
        // dictionary wins.
        article = _articleById.Values.FirstOrDefault(known => known.Name == name);
        return article is not null;
    }

    /// <summary>In the order in which they were added.</summary>
    public IReadOnlyCollection<ArticleComponents> GetAllArticleComponents() => _components.Values;

    public bool TryGetArticleComponents(long id, out IReadOnlyList<Brk_ZendeskHtmlComponent> components)
    {
        // For an unknown id the record is null, which turns into an empty list below, so callers
        // get no null even when the result is false.
        var isKnown = _components.TryGetValue(id, out var article);
        components = article?.Components ?? [];
        return isKnown;
    }

    /// <summary>The newest note on what has changed, if there are any.</summary>
    public bool TryGetLastUpdateArticle([NotNullWhen(true)] out HelpArticle? article)
    {
        // Takes the first article of the first section with that name. If that section is empty,
        // no other is tried. "Newest" therefore rests on articles being filled newest first.
        article = _sections.Values.SelectMany(static sections => sections)
            .Where(static section => section.Name == UpdatesSection).Take(1).SelectMany(section => GetArticles(section.Id)).FirstOrDefault();
        return article is not null;
    }

    public void FillCategories(IEnumerable<HelpCategory> categories)
    {
        foreach (var category in categories)
        {
            _categories.Add(category with { Name = Brk_ZendeskHtmlHandler.ClearHtmlText(category.Name) });
            // Reserves the category's place now, so that walking all sections later follows the
            // order of categories, even if the sections arrive mixed.
            _sections.TryAdd(category.Id, []);
        }
    }

    public void FillSections(IEnumerable<HelpSection> sections)
    {
        foreach (var section in sections)
        {
            Of(_sections, section.CategoryId).Add(section with { Name = Brk_ZendeskHtmlHandler.ClearHtmlText(section.Name) });
            _articles.TryAdd(section.Id, []);
        }
    }

    /// <exception cref="FormatException">It can't be read, and is left out.</exception>
    public void FillArticle(HelpArticle article)
    {
        // Parsing comes before any change to the model: if it throws, the article is in none of
        // the collections.
        var components = Brk_ZendeskHtmlHandler.ParseHtml(article.Body);
        article = article with { Title = Brk_ZendeskHtmlHandler.ClearHtmlText(article.Title) };
        Of(_articles, article.SectionId).Add(article);
        (_articleById[article.Id], _components[article.Id]) = (article, new ArticleComponents(article.Id, components));
    }

    /// <summary>
    /// Gives the stored list for an id, and creates it if missing, so a child may be added before
    /// its parent is known.
    /// </summary>
    private static List<T> Of<T>(OrderedDictionary<long, List<T>> lists, long id)
    {
        if (!lists.TryGetValue(id, out var list))
            lists.Add(id, list = []);
        return list;
    }
}

/// <summary>An article, taken apart.</summary>
public sealed record ArticleComponents(long ArticleId, IReadOnlyList<Brk_ZendeskHtmlComponent> Components);
