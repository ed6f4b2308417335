/*
 * Keeps the news document last received and derives from it the list of articles that pass
 * CheckActual for the player. UpdateCurrentArticlesFromServer stores a document, prunes old marks
 * and rebuilds the list; UpdateActualArticles only rebuilds it, from the document already held.
 * Read marks live in NewsData, so they outlast a change of document.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Support;

/// <summary>The articles that are in force for the player, and which of them have been read.</summary>
public sealed class NewsModel(NewsData data, World world)
{
    /// <summary>Seconds for which the mark of an article that is gone is kept, in case it comes back: 180 days.</summary>
    private const double NoteLifeTime = 15_552_000;

    private readonly List<NewsArticleDescription> _actualArticles = [];
    private NewsDescription? _description;

    public event Action? OnActualNewsChanged;

    public event Action<NewsArticleDescription>? OnNoted;

    /// <summary>In the document's order.</summary>
    public IReadOnlyList<NewsArticleDescription> ActualArticles => _actualArticles;

    public bool IsLoaded => _description is not null;

    public string? Language => _description?.Language;

    public string? Revision => _description?.Revision;

    /// <summary>
    /// An article without a mark gets 0, which IsNotedArticle takes as unread.
    /// </summary>
    public double GetArticleNoteTs(NewsArticleDescription article) => data.NotedArticles.GetValueOrDefault(article.Id);

    public bool IsNotedArticle(NewsArticleDescription article) => GetArticleNoteTs(article) > 0;

    public int GetUnreadCount() => _actualArticles.Count(article => !IsNotedArticle(article));

    /// <summary>
    /// The first mark stands: later calls neither move its time nor raise OnNoted. The list isn't
    /// rebuilt here; CheckActual gets the mark at the next UpdateActualArticles.
    /// </summary>
    public void SetArticleNoted(NewsArticleDescription article)
    {
        if (IsNotedArticle(article))
            return;
        data.NotedArticles[article.Id] = world.TsNow.Now;
        OnNoted?.Invoke(article);
    }

    public void UpdateCurrentArticlesFromServer(NewsDescription description, NewsArticleParams now)
    {
        _description = description;
        foreach (var (id, noteTs) in data.NotedArticles.ToArray())
        {
            // A mark made at 1,000,000 goes from 16,552,000 on if its article is missing; a listed
            // article keeps its mark at any age.
            if (!description.Articles.ContainsKey(id) && now.TsNow - noteTs >= NoteLifeTime)
                data.NotedArticles.Remove(id);
        }

        UpdateActualArticles(now);
    }

    public void UpdateActualArticles(NewsArticleParams now)
    {
        if (_description is null)
            return;
        _actualArticles.Clear();
        _actualArticles.AddRange(
            _description.Articles.Values.Where(article => article.CheckActual(world.Player, now with { NoteTs = GetArticleNoteTs(article) })));
        OnActualNewsChanged?.Invoke();
    }
}
