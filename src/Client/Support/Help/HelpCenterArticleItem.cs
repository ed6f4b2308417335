/*
 * Shows one article title as a row that can be clicked and marked. Init attaches a single
 * listener, and Show only swaps the article and callback it uses, so a row can be filled again
 * without adding listeners.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Authoring;

namespace Murvel.Client.Support;

/// <summary>The title of an article in the help centre's list.</summary>
public sealed class HelpCenterArticleItem : ControllerBase, IInstantiableUiElement
{
    [Authored] private Button _button;
    [Authored] private Text _title;
    [Authored] private SceneObject _chosen;

    private HelpArticle? _article;
    private Action<HelpArticle>? _onClick;

    public void Init(GameManager manager) => Listen(_button, nameof(Button.Clicked), () => _onClick?.Invoke(_article!));

    public void Dispose()
    {
    }

    public void Show(HelpArticle article, Action<HelpArticle>? onClick)
    {
        (_article, _onClick) = (article, onClick);
        _title.SetLocalizedText(Translator.ApplyRTLfix(article.Title));
    }

    /// <summary>
    /// The null check keeps a row that has no article yet from being marked when nothing is
    /// selected.
    /// </summary>
    public void Select(HelpArticle? article) => _chosen.SetActive(article is not null && _article == article);
}
