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
    private bool _isLoading;
    private int _page;

    /// <summary>None until everything is there.</summary>
    public Brk_ZendeskHelpCenterModel? Model { get; private set; }

    /// <param name="onAllDataLoaded">Receives the articles, or none on failure. While they are loading the last caller is called.</param>
    public void LoadAllData(Action<Brk_ZendeskHelpCenterModel?> onAllDataLoaded)
    {
        _onAllDataLoaded = onAllDataLoaded;
        if (Model is not null)
        {
            onAllDataLoaded(Model);
        }
        else if (!_isLoading)
        {
            log.Info("Start load all data");
            (_isLoading, _model, _search, _page) = (true, new(), new(), 1);
            provider.GetCategories(OnCategories);
        }
    }

    public IEnumerable<HelpArticle> GetArticles(string searchingTemplate) =>
        Model is null ? [] : _search.GetArticlesByTemplate(searchingTemplate).Select(Model.FindArticle).OfType<HelpArticle>();

    private void OnCategories(IReadOnlyList<HelpCategory>? categories)
    {
        if (Fails(categories, "GetCategoriesCallback"))
            return;
        log.Info($"GetCategoriesCallback Count:{categories!.Count}");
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
                _model.FillArticle(article);
            }
            catch (FormatException e)
            {
                log.Warning($"{article.Name}: {e.Message}");
            }
        }

        if (hasNextPage)
        {
            provider.GetArticles(++_page, OnArticles);
            return;
        }

        _search.Fill(_model);
        (_isLoading, Model) = (false, _model);
        _onAllDataLoaded?.Invoke(Model);
    }

    private bool Fails<T>(IReadOnlyList<T>? answer, string what)
    {
        if (answer is not null)
            return false;
        log.Error(what + " result null");
        _isLoading = false;
        _onAllDataLoaded?.Invoke(null);
        return true;
    }
}
