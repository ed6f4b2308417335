using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Support;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Support;

/// <summary>A button below an article: it leads into the shop or to a web page.</summary>
public sealed class NewsButtonController : ControllerBase, IInstantiableUiElement
{
    [Authored] private Button _button;
    [Authored] private Text _text;
    [Authored] private Image _icon;
    [Authored] private SceneObject _urlIcon;

    private GameManager _manager = null!;
    private Action? _action;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), () => _action?.Invoke());
    }

    public void Dispose() => EndListening();

    public void Show(NewsArticleButtonDescription record, string articleId)
    {
        var type = _manager.References!.NewsCommon.GetButtonTypeDescription(record.Type);
        _text.Term = type.Text;
        _icon.Sprite = Stage.Assets.GetSprite(type.Icon);
        _urlIcon.SetActive(type.ShowUrlIcon);
        _action = type.Action switch
        {
            NewsButtonActionType.Url when record.Url.Length > 0 => () => StoreConfig.OpenUrl(record.Url),
            NewsButtonActionType.Url => OpenMissingUrl,
            NewsButtonActionType.DevBlog => StoreConfig.Of(Stage).RedirectToDevBlog,
            NewsButtonActionType.Shop => () => _manager.DialogsManager.RedirectToShop("news", articleId, record.ShopTabId),
            _ => null,
        };
    }

    private void OpenMissingUrl()
    {
        if (_manager.Settings.Development.LocalPackages)
            Stage.Log.Error("News button: url is empty. Set correct url or change button type", this);
        StoreConfig.Of(Stage).RedirectToDevBlog();
    }
}
