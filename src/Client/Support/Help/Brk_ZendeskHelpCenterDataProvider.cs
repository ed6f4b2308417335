/*
 * Fetches categories, sections and then the articles page by page, each callback asking for the
 * next step. The answers fill _model; after the last page the search index is built from it and
 * the waiting caller gets the model. An answer of null ends the loading through Fails, and the
 * next LoadAllData starts with a new model and index. Once loaded, the data stays, and later calls
 * are answered at once.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Client.Interface;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Authoring;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Analytics;

namespace Murvel.Client.Support;

/// <summary>Loads the whole help centre, once. After a failure it begins anew when it is asked again.</summary>
public sealed class Brk_ZendeskHelpCenterDataProvider(IHelpCenterProvider provider, Log log)
{
    private Brk_ZendeskHelpCenterModel _model = new();
    private Brk_ZendeskFastSearchProvider _search = new();
    private Action<Brk_ZendeskHelpCenterModel?>? _onAllDataLoaded;
    private bool _isLoaded;
    private bool _isLoading;
    private int _page;

    /// <param name="onAllDataLoaded">Receives the articles, or none on failure. While they are loading the last caller is called.</param>
    public void LoadAllData(Action<Brk_ZendeskHelpCenterModel?> onAllDataLoaded)
    {
        _onAllDataLoaded = onAllDataLoaded;
        if (_isLoaded)
        {
            onAllDataLoaded(_model);
        }
        else if (!_isLoading)
        {
            // The state is set before the first request, so that a provider which answers at once
            // finds an empty model and page 1.
            log.Info("Start load all data");
            (_isLoading, _model, _search, _page) = (true, new(), new(), 1);
            provider.GetCategories(OnCategories);
        }
    }

    /// <summary>Gives none until everything is there.</summary>
    public bool TryGetCachedModel([NotNullWhen(true)] out Brk_ZendeskHelpCenterModel? model)
    {
        model = _isLoaded ? _model : null;
        return _isLoaded;
    }

    public IEnumerable<HelpArticle> GetArticles(string searchingTemplate)
    {
        // Runs while the result is enumerated, so _isLoaded is looked at then and not when the
        // method is called. Before the loading is complete nothing is found.
        foreach (var id in _isLoaded ? _search.GetArticlesByTemplate(searchingTemplate) : [])
        {
            if (TryGetArticleById(id, out var article))
                yield return article;
        }
    }

    /// <summary>
    /// Reads _model without asking whether loading is complete, as the two methods below do. Use
    /// TryGetCachedModel where the whole help centre is needed.
    /// </summary>
    public bool TryGetArticleById(long id, [NotNullWhen(true)] out HelpArticle? article) => _model.TryGetArticle(id, out article);

    public bool TryGetArticleComponents(long id, out IReadOnlyList<Brk_ZendeskHtmlComponent> components) =>
        _model.TryGetArticleComponents(id, out components);

    public bool TryGetLastUpdateArticle([NotNullWhen(true)] out HelpArticle? article) => _model.TryGetLastUpdateArticle(out article);

    private void OnCategories(IReadOnlyList<HelpCategory>? categories)
    {
        if (Fails(categories, "GetCategoriesCallback"))
            return;
        log.Info($"GetCategoriesCallback Count:{categories!.Count}");
        // Stored before the next request, which may be answered at once.
        _model.FillCategories(categories);
        provider.GetSections(OnSections);
    }

    private void OnSections(IReadOnlyList<HelpSection>? sections)
    {
        if (Fails(sections, "GetSectionsCallback"))
            return;
        log.Info($"GetArticlesCallback Count:{sections!.Count}");
        _model.FillSections(sections);
        provider.GetArticles(_page, OnArticles);
    }

    private void OnArticles(IReadOnlyList<HelpArticle>? articles, bool hasNextPage)
    {
        if (Fails(articles, "GetArticlesCallback"))
            return;
        log.Info($"GetArticlesCallback Page:{_page} Count:{articles!.Count} gotNextPage:{hasNextPage}");
        foreach (var article in articles)
        {
            try
            {
                // An article that can't be read costs a warning, not the whole loading; the loop
                // goes on with the next one.
                _model.FillArticle(article);
            }
            catch (FormatException e)
            {
                log.Warning($"{article.Name}: {e.Message}");
            }
        }

        if (hasNextPage)
        {
            // Counted up before the request, so the next answer logs its own page: after page 1
            // comes 2, until hasNextPage is false.
            provider.GetArticles(++_page, OnArticles);
            return;
        }

        // The index needs the articles of all pages. It is filled before _isLoaded is set and the
        // caller is called, so that a search from the callback already works.
        _search.Fill(_model);
        (_isLoading, _isLoaded) = (false, true);
        _onAllDataLoaded?.Invoke(_model);
    }

    private bool Fails<T>(IReadOnlyList<T>? answer, string what)
    {
        if (answer is not null)
            return false;
        log.Error(what + " result null");
        // Reset before the callback, so that the caller may try again from within it; otherwise
        // LoadAllData would still take the loading for running and send no request.
        _isLoading = false;
        _onAllDataLoaded?.Invoke(null);
        return true;
    }
}
