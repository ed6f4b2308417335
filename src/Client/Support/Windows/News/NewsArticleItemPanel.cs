using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Support;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Support;

/// <summary>One article in the list. Selecting it, by the mouse or by keys, chooses it.</summary>
public sealed class NewsArticleItemPanel : ControllerBase, ISelectHandler
{
    [Authored] private Text _title;
    [Authored] private Text _description;
    [Authored] private Text _date;
    [Authored] private Image _icon;
    [Authored] private SceneObject _notify;

    /// <summary>"state" while it is the chosen one.</summary>
    [Authored] private UiAnimator _animator;

    private NewsArticleDescription? _item;

    public event Action<NewsArticleDescription>? OnSelected;

    public void Show(NewsArticleDescription article, string icon, bool isRead, bool isChosen)
    {
        _item = article;
        _title.SetLocalizedText(Translator.ApplyRTLfix(article.ShortTitle));
        _description.SetLocalizedText(Translator.ApplyRTLfix(article.ShortDescription));
        _date.Value = article.FormatDate();
        _icon.Sprite = Stage.Assets.GetSprite(icon);
        _notify.SetActive(!isRead);
        _animator.SetBool("state", isChosen);
    }

    public void OnSelect()
    {
        if (_item is not null)
            OnSelected?.Invoke(_item);
    }
}
