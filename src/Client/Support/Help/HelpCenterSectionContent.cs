using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Authoring;

namespace Murvel.Client.Support;

/// <summary>A section of the help centre's list: its title, under which its articles fold away.</summary>
public sealed class HelpCenterSectionContent : ControllerBase, IInstantiableUiElement
{
    [Authored] private SceneObject _category;
    [Authored] private Text _categoryText;
    [Authored] private Button _expandCollapseButton;
    [Authored] private Text _sectionText;
    [Authored] private Rect _arrow;
    [Authored] private SceneObject _articlesRoot;
    [Authored] private HelpCenterArticleItem _articleOverviewPrefab;
    [Authored] private Color _unselected;
    [Authored] private Color _selected;

    private InstantiableUiList<HelpCenterArticleItem> _articles = null!;
    private bool _isArticlesExpanded;

    /// <summary>With none of its articles when the title was clicked.</summary>
    public event Action<HelpCenterSectionContent, HelpArticle?>? ArticleClicked;

    public void Init(GameManager manager)
    {
        _articles = new(_articleOverviewPrefab, _articlesRoot, manager);
        Listen(_expandCollapseButton, nameof(Button.Clicked), () =>
        {
            Click(null);
            Expand(!_isArticlesExpanded);
        });
    }

    public void Dispose() => _articles.Dispose();

    /// <param name="categoryText">None for every section after the first of its category.</param>
    /// <param name="sectionText">None for articles that need no title, and always stand open.</param>
    public void Show(string? categoryText, string? sectionText, IReadOnlyList<HelpArticle> articles)
    {
        _category.SetActive(!string.IsNullOrEmpty(categoryText));
        _categoryText.SetLocalizedText(Translator.ApplyRTLfix((categoryText ?? "").Trim().ToUpperInvariant()));
        _sectionText.SetLocalizedText(Translator.ApplyRTLfix(sectionText ?? ""));
        _expandCollapseButton.Owner.SetActive(!string.IsNullOrEmpty(sectionText));
        _articles.Fill(articles, (row, article) => row.Show(article, Click));
        Expand(string.IsNullOrEmpty(sectionText));
        Select(null);
    }

    /// <summary>Marks the article if it is here, and nothing else.</summary>
    public void Select(HelpArticle? article)
    {
        _sectionText.Color = _unselected;
        foreach (var row in _articles)
            row.Select(article);
    }

    private void Click(HelpArticle? article)
    {
        ArticleClicked?.Invoke(this, article);
        _sectionText.Color = _selected;
    }

    private void Expand(bool isExpanded)
    {
        _isArticlesExpanded = isExpanded;
        _articlesRoot.SetActive(isExpanded);
        _arrow.LocalEuler = new Vector3(0, 0, isExpanded ? -90 : 0);
    }
}
