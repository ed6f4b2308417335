using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Support;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Support;

/// <summary>An article's text and picture in one of the layouts.</summary>
public sealed class NewsDialogArticleContentPanelController : ControllerBase
{
    [Authored] private Text _text;
    [Authored] private RemoteImageController _remoteImage;

    public string LayoutType { get; set; } = "";

    public void Init(GameManager manager) => _remoteImage.Init(manager);

    public void Show(NewsArticleDescription article)
    {
        Owner.SetActive(true);
        _text.SetLocalizedText(Translator.ApplyRTLfix(article.Content));
        _remoteImage.SetCdnImage(article.ContentImageUrl);
    }

    public void Hide()
    {
        _remoteImage.Hide();
        Owner.SetActive(false);
    }
}
