using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Support;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Lists the news, and shows the chosen article beside the list. What is shown counts as read.</summary>
[TypeKey<DialogController>(NewsDialog.Id)]
public sealed class NewsDialog : DialogPanelController
{
    public const string Id = "news";

    [Authored] private NewsArticlesScrollListAdapter _scrollListAdapter;
    [Authored] private SceneObject _loadingPanel;
    [Authored] private SceneObject _emptyPanel;
    [Authored] private SceneObject _contentPanel;
    [Authored] private Text _articleTitle;
    [Authored] private Text _articleDate;
    [Authored] private ScrollView _articleScroll;

    /// <summary>One for each layout; the first serves articles that name none of them.</summary>
    [Authored] private List<NewsDialogArticleContentPanelController> _panels = [];

    [Authored] private NewsButtonController _buttonPrefab;
    [Authored] private SceneObject _buttonsRoot;

    private InstantiableUiList<NewsButtonController> _buttons = null!;
    private NewsModel _model = null!;

    /// <summary>Of the article that is shown, or that was asked for.</summary>
    private string? _articleId;
    private bool _isReading;

    public override void SelectDefaultControl() => Stage.Ui.Select(_scrollListAdapter.SelectedRow);

    protected override bool TrySetContext(DialogContext context)
    {
        _articleId = (context as NewsDialogContext)?.ArticleId;
        return context is NewsDialogContext;
    }

    protected override DialogContext MakeDefaultContext() => new NewsDialogContext();

    protected override void OnInit()
    {
        _buttons = new(_buttonPrefab, _buttonsRoot, _manager);
        _panels.ForEach(panel => panel.Init(_manager));
        Listen(_scrollListAdapter, nameof(_scrollListAdapter.OnArticleSelected), ShowArticle);
    }

    protected override void OnDispose() => _buttons.Dispose();

    protected override void OnShow()
    {
        _model = _manager.Player!.News;
        _manager.NewsManager?.UpdateNews();
        ListenWhileShown(_model, nameof(_model.OnActualNewsChanged), UpdateNews);
        ListenWhileShown(_manager.NewsManager, nameof(NewsManager.OnFailed), UpdateNews);
        UpdateNews();
    }

    protected override void OnHide()
    {
        _isReading = false;
        _panels.ForEach(static panel => panel.Hide());
    }

    private void UpdateNews()
    {
        var articles = _model.ActualArticles;
        var isLoading = !_model.IsLoaded && _manager.NewsManager is { HasFailed: false };
        _loadingPanel.SetActive(isLoading);
        _emptyPanel.SetActive(!isLoading && !_isReading && articles.Count == 0);
        _contentPanel.SetActive(_isReading || articles.Count > 0);
        Stage.Ui.RebuildAll();
        _scrollListAdapter.SetItems(_manager, _model, articles);

        // Whoever reads an article keeps it, even if it has gone from the list meanwhile.
        if ((articles.FirstOrDefault(article => article.Id == _articleId) ?? (_isReading ? null : articles.FirstOrDefault())) is { } chosen)
            _scrollListAdapter.SelectArticle(chosen);
    }

    private void ShowArticle(NewsArticleDescription article)
    {
        if (_isReading && article.Id == _articleId)
            return;
        (_articleId, _isReading) = (article.Id, true);
        _model.SetArticleNoted(article);
        _articleTitle.SetLocalizedText(Translator.ApplyRTLfix(article.Title));
        _articleDate.Value = article.FormatDate();
        _panels.ForEach(static panel => panel.Hide());
        (_panels.Find(panel => panel.LayoutType == article.ContentLayoutType) ?? _panels[0]).Show(article);
        _buttons.Fill(article.Buttons, (button, record) => button.Show(record, article.Id));
        _articleScroll.NormalizedPosition = Vector2.UnitY;
    }
}
