/*
 * Runs the help centre dialog: a list of sections on one side of the flow, the chosen article on
 * the other. Showing it asks the provider for the model of the current language; the callback then
 * swaps the loading panel for the content, fills the list and opens the latest update. Clicks in
 * the list, links in an article and outside calls go through Open, which remembers the article
 * being left, and end in LoadIndividualArticle, which alone sets what is displayed. The back
 * button skips Open and takes from that memory instead. A search refills the same list with a
 * single untitled section.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Authoring;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>The help centre: the articles by category and section, a search among them, and the chosen one.</summary>
[TypeKey<DialogController>(Brk_ZendeskHelpCenterUI.Id)]
public sealed class Brk_ZendeskHelpCenterUI : DialogPanelController
{
    public const string Id = "help_center";

    [Authored] private InputField _search;
    [Authored] private ScrollView _listScroll;
    [Authored] private SceneObject _sectionsRoot;
    [Authored] private HelpCenterSectionContent _sectionPrefab;
    [Authored] private SceneObject _nothingFound;
    [Authored] private SceneObject _loadingPanel;
    [Authored] private SceneObject _emptyPanel;
    [Authored] private SceneObject _contentPanel;
    [Authored] private SceneObject _invitation;
    [Authored] private SceneObject _articlePanel;
    [Authored] private Text _articleTitle;
    [Authored] private ScrollView _articleScroll;
    [Authored] private Brk_ZendeskArticleRender _articleRender;
    [Authored] private Button _backButton;

    /// <summary>What was read before, the last on top.</summary>
    private readonly Stack<HelpArticle> _read = [];

    private InstantiableUiList<HelpCenterSectionContent> _sections = null!;
    /// <summary>
    /// Null until the first OnShow, so nothing that looks up articles, OpenArticle included, may
    /// run before then.
    /// </summary>
    private Brk_ZendeskHelpCenterDataProvider _provider = null!;
    /// <summary>
    /// The language the provider was made for. It starts as null, so the first opening makes a
    /// provider.
    /// </summary>
    private Language? _language;
    private HelpArticle? _article;

    /// <summary>The articles are there, or can't be had.</summary>
    public bool IsLoaded => !_loadingPanel.ActiveSelf;

    public override void SelectDefaultControl() => _search.Select();

    /// <param name="name">As links have it.</param>
    public void OpenArticle(string name) => Open(Find(name));

    protected override void OnInit()
    {
        _sections = new(_sectionPrefab, _sectionsRoot, _manager);
        _articleRender.Init(_manager, HandleLink);
        Listen(_search, nameof(InputField.Changed), OnSearchingTemplateChanged);
        Listen(_backButton, nameof(Button.Clicked), OnHeaderBackButtonClicked);
    }

    protected override void OnDispose() => _sections.Dispose();

    protected override void OnShow()
    {
        // The provider and what it has cached are kept between openings, and replaced only when
        // the language has changed.
        if (_language != Translator.CurrentLanguage)
        {
            _language = Translator.CurrentLanguage;
            _provider = new Brk_ZendeskHelpCenterDataProvider(new ServerHelpCenter(_manager, _language), Stage.Log);
        }

        // Comes before the request: if the callback ran at once, showing this panel afterwards
        // would cover the loaded content.
        ShowPanel(_loadingPanel);
        _provider.LoadAllData(OnAllDataLoaded);
    }

    /// <summary>The next opening shows the whole list, and what is new.</summary>
    protected override void OnHide()
    {
        (_search.Value, _article) = ("", null);
        // Together with the cleared article this empties the history, so the first article of the
        // next opening has nothing to go back to.
        _read.Clear();
    }

    private void OnHeaderBackButtonClicked()
    {
        _manager.SoundManager.PlayClickSound();
        // Pop would throw on an empty stack; the button is hidden whenever LoadIndividualArticle
        // finds the stack empty. Calling Open here would push the article being left. After
        // reading A, B and C the stack holds A and B; going back shows B and leaves A.
        LoadIndividualArticle(_read.Pop());
    }

    private void OnAllDataLoaded(Brk_ZendeskHelpCenterModel? model)
    {
        // The answer may arrive after the dialog has been destroyed.
        if (!this.Alive())
            return;
        // A null model makes the comparison false, so a failed load and a help centre without
        // articles both show the empty panel.
        ShowPanel(model?.Articles.Count > 0 ? _contentPanel : _emptyPanel);
        if (model is null)
            return;
        LoadIndividualArticle(null);
        RenderMyHelpCenter(model);
    }

    private void ShowPanel(SceneObject panel)
    {
        foreach (var each in (SceneObject[])[_loadingPanel, _emptyPanel, _contentPanel])
            each.SetActive(each == panel);
    }

    private void RenderMyHelpCenter(Brk_ZendeskHelpCenterModel model)
    {
        // Only the first section of a category carries its name, so the heading appears once. A
        // category without sections adds no row and stays invisible.
        var sections = model.GetCategories().SelectMany(category => model.GetSections(category.Id)
            .Select((section, i) => (Category: i == 0 ? category.Name : null, Section: (string?)section.Name, Articles: model.GetArticles(section.Id))));
        Fill([.. sections]);
        if (_provider.TryGetLastUpdateArticle(out var article))
            Open(article);
    }

    private void OnSearchingTemplateChanged(string text)
    {
        // Until the articles have been loaded there is nothing to search.
        if (!_provider.TryGetCachedModel(out var model))
            return;
        if (string.IsNullOrWhiteSpace(text))
            RenderMyHelpCenter(model);
        else
            Fill([(null, null, [.. _provider.GetArticles(text.ToLowerInvariant())])]);
        _listScroll.NormalizedPosition = Vector2.UnitY;
    }

    private void Fill(IReadOnlyList<(string? Category, string? Section, IReadOnlyList<HelpArticle> Articles)> sections)
    {
        // Also true for an empty list, so the notice covers both no sections and sections without
        // articles.
        _nothingFound.SetActive(sections.All(static section => section.Articles.Count == 0));
        _sections.Fill(sections, (block, section) =>
        {
            // The list may hand back a block that already has the handler. Removing it first keeps
            // it at one call for a click; removing an absent handler does nothing.
            block.ArticleClicked -= HandleClick;
            block.ArticleClicked += HandleClick;
            block.Show(section.Category, section.Section, section.Articles);
        });
    }

    /// <summary>The articles of the last section open below the edge.</summary>
    private void HandleClick(HelpCenterSectionContent section, HelpArticle? article)
    {
        // Clears the marks in all sections first. The clicked section colours its own title only
        // after this event returns, so that colour survives.
        foreach (var each in _sections)
            each.Select(null);
        if (article is not null)
            Open(article);
        else if (section == _sections.LastOrDefault(static each => each.Owner.ActiveSelf))
            Run(ScrollToEnd());
    }

    private IEnumerator ScrollToEnd()
    {
        yield return Wait.FrameEnd; // Until then the list is as long as before.
        _listScroll.NormalizedPosition = Vector2.Zero;
    }

    private void Open(HelpArticle? article)
    {
        // Opening the same article again adds no step to the history, nor does opening the first
        // one.
        if (_article is { } left && article != left)
            _read.Push(left);
        LoadIndividualArticle(article);
    }

    private void LoadIndividualArticle(HelpArticle? article)
    {
        _article = article;
        // Reads the stack as it is now, so callers must push or pop before they come here.
        _backButton.Owner.SetActive(_read.Count > 0);
        _invitation.SetActive(article is null);
        _articlePanel.SetActive(article is not null);
        foreach (var section in _sections)
            section.Select(article);
        if (article is null || !_provider.TryGetArticleComponents(article.Id, out var components))
            return;
        _articleTitle.SetLocalizedText(Translator.ApplyRTLfix(article.Title));
        _articleRender.RenderArticle(components, $"{_manager.ServerConfig.CdnUrl}/help/pictures/");
        // Back to the top, or the new article would start where the last one was scrolled to.
        _articleScroll.NormalizedPosition = Vector2.UnitY;
    }

    private HelpArticle? Find(string name) =>
        _provider.TryGetCachedModel(out var model) && model.TryGetArticle(name, out var article) ? article : null;

    /// <summary>Other articles are linked by their names. All else opens in the browser, if it is a web page.</summary>
    private void HandleLink(string link)
    {
        // The report link and article names are tried first, since neither is meant for the
        // browser.
        if (link == HelpLibrary.ReportLink)
            _manager.SupportManager.OnBugReportClicked();
        else if (Find(link) is { } article)
            Open(article);
        else
            StoreConfig.OpenUrl(link);
    }
}
