/*
 * Keeps an index from each word to the ids of the articles that contain it. Fill walks through all
 * components of the model, children included, and GetArticlesByTemplate then looks through the
 * words. An article found by several words is returned once.
 */
namespace Murvel.Client.Support;

/// <summary>Finds articles by their words.</summary>
public sealed class Brk_ZendeskFastSearchProvider
{
    /// <summary>
    /// Cut off at a word's ends only: "(E-mail)," becomes "e-mail".
    /// </summary>
    private static readonly char[] Marks = [.. ",.?!-:;()\n"];

    private readonly SortedDictionary<string, HashSet<long>> _articles = new(StringComparer.CurrentCulture);

    public void Fill(Brk_ZendeskHelpCenterModel model)
    {
        foreach (var article in model.GetAllArticleComponents())
            NoteAll(article.Components, article.ArticleId);
    }

    /// <summary>The articles with a word that begins with the template's first letter and contains all of it.</summary>
    public IEnumerable<long> GetArticlesByTemplate(string template) => template.Length == 0
        ? []
        : _articles.Where(entry => entry.Key.StartsWith(template[0]) && entry.Key.Contains(template, StringComparison.Ordinal))
            .SelectMany(static entry => entry.Value).Distinct();

    private void NoteAll(IEnumerable<Brk_ZendeskHtmlComponent> components, long article)
    {
        foreach (var component in components)
        {
            Note(component.Text, article);
            NoteAll(component.Children, article);
        }
    }

    private void Note(string text, long article)
    {
        // Two spaces in a row give an empty word. It is noted like the others but never found,
        // because it has no first letter.
        foreach (var word in text.Split(' ').Select(static word => word.Trim(Marks).ToLowerInvariant()))
        {
            if (!_articles.TryGetValue(word, out var articles))
                _articles.Add(word, articles = []);
            articles.Add(article);
        }
    }
}
