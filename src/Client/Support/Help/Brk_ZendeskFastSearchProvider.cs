using Murvel.Platform.Input;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;

namespace Murvel.Client.Support;

/// <summary>Finds articles by how their words begin.</summary>
public sealed class Brk_ZendeskFastSearchProvider
{
    private static readonly char[] Marks = [.. ",.?!-:;()\n\"«»„“”…—–،؟"];

    private readonly Dictionary<string, HashSet<long>> _articles = [];

    public void Fill(Brk_ZendeskHelpCenterModel model)
    {
        foreach (var article in model.Articles)
        {
            Note(article.Title, article.Id);
            NoteAll(model.GetArticleComponents(article.Id), article.Id);
        }
    }

    /// <summary>The articles that have a word for each one of the template, in the order of the help centre.</summary>
    public IEnumerable<long> GetArticlesByTemplate(string template)
    {
        HashSet<long>? found = null;
        foreach (var begin in Split(template))
        {
            var matches = _articles.Where(entry => entry.Key.StartsWith(begin, StringComparison.Ordinal)).SelectMany(static entry => entry.Value);
            if (found is null)
                found = [.. matches];
            else
                found.IntersectWith(matches);
        }

        return found?.Order() ?? Enumerable.Empty<long>();
    }

    private static IEnumerable<string> Split(string text) =>
        text.Split(' ').Select(static word => Unify(word.Trim(Marks))).Where(static word => word.Length > 0);

    /// <summary>Nobody minds the case, nor the dots that Russians leave out.</summary>
    private static string Unify(string word) => word.ToLowerInvariant().Replace('ё', 'е');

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
        foreach (var word in Split(text))
        {
            if (!_articles.TryGetValue(word, out var articles))
                _articles.Add(word, articles = []);
            articles.Add(article);
        }
    }
}
