using Murvel.Client.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>
/// The message that the whole game shares: a header, a text, one or two buttons, and if wanted a price, a time or a picture.
/// Whoever needs another mix calls the parts and then <see cref="Component.Show"/>; each of the questions in
/// <c>ShowMessageNotifyDialog.Questions.cs</c> is such a mix.
/// </summary>
[TypeKey<DialogController>("show_message_notify")]
public partial class ShowMessageNotifyDialog : OkNotifyDialog
{
    [Authored] private Text _headerLocalize;
    [Authored] private Text _bodyLocalize;
    [Authored] private Text _firstButtonLocalize;

    /// <summary>Stands in for the confirm button where two buttons are equals.</summary>
    [Authored] private Button? _otherFirstButton;

    [Authored] private Text? _otherFirstButtonLocalize;
    [Authored] private Text _secondButtonLocalize;
    [Authored] private Button _secondButton;
    [Authored] private Button? _closeButton;
    [Authored] private SceneObject? _price;
    [Authored] private Image? _priceIcon;
    [Authored] private Text? _priceCount;
    [Authored] private SceneObject? _timer;
    [Authored] private Text? _timeTitle;
    [Authored] private Text? _timeText;
    [Authored] private Image _icon;
    [Authored] private Image? _headerIcon;

    private AssetHandle<Sprite>? _iconH;
    private AssetHandle<Sprite>? _headerIconH;
    private Action? _onFirstButtonClick;
    private Action? _onSecondButtonClick;
    private string _header = "";
    private string _body = "";

    /// <summary>Which kind of question is asked: "default", "stat_upgrade" or "payment_confirm".</summary>
    [NotAuthored]
    public string PanelId { get; set; } = "default";

    public void SetText(string headerTerm, string bodyTerm) =>
        SetLocalizedText(headerTerm.ToLocalized(), bodyTerm.ToLocalized());

    /// <summary>Begins a new question. It takes the place of one that is still open, whose callbacks are forgotten.</summary>
    public void SetLocalizedText(string header, string body)
    {
        (_header, _body) = (header, body);
        InitDefaults();
        if (!IsShow)
            return;
        OnHide();
        OnShow();
    }

    /// <summary>Back to one "OK" button and no extras.</summary>
    public void InitDefaults()
    {
        PanelId = "default";
        _secondButton.Owner.SetActive(false);
        _confirmButton?.Owner.SetActive(true);
        _icon.Owner.SetActive(false);
        SetPrice(0, false);
        _timer?.SetActive(false);
        SetFirstButtonTerm("ui_ok_button");
        _otherFirstButton?.Owner.SetActive(false);
    }

    /// <summary>Callbacks add up until the window closes.</summary>
    public void SetFirstButton(string term, Action? callback)
    {
        _onFirstButtonClick += callback;
        SetFirstButtonTerm(term);
    }

    public void SetSecondButton(string term, Action? callback)
    {
        _secondButton.Owner.SetActive(true);
        _onSecondButtonClick += callback;
        _secondButtonLocalize.Term = term;
    }

    /// <param name="price">0 for none.</param>
    /// <param name="isGold">In gold, otherwise in the premium currency.</param>
    public void SetPrice(int price, bool isGold)
    {
        if (_price is null)
            return;
        _price.SetActive(price > 0);
        if (_priceCount is not null)
            _priceCount.Value = price.ToStringLookup();
        if (price > 0 && _priceIcon is not null)
            _priceIcon.Sprite =
                Stage.Assets.GetSprite(_manager.References?.ResourceViewDescriptions[isGold ? "gold" : "donut"].IconSmall);
    }

    /// <summary>Shows a time, which doesn't run.</summary>
    public void SetTimer(int seconds, string timerTerm)
    {
        if (_timer is null)
            return;
        _timer.SetActive(seconds > 0);
        if (seconds <= 0)
            return;
        if (_timeTitle is not null)
            _timeTitle.Term = timerTerm;
        _timeText?.SetLocalizedText(TextHelper.ParsTime(seconds, isShort: false));
    }

    public void SetIcon(string spriteId) => _iconH = SetPicture(_icon, _iconH, spriteId);

    public void SetHeaderIcon(string spriteId)
    {
        if (_headerIcon is not null)
            _headerIconH = SetPicture(_headerIcon, _headerIconH, spriteId);
    }

    protected override void OnInit()
    {
        Listen(_secondButton, nameof(Button.Clicked), OnSecondButtonClick);
        _secondButton.Owner.SetActive(false);
        _icon.Owner.SetActive(false);
        Listen(_otherFirstButton, nameof(Button.Clicked), CallConfirmButtonClick);
        Listen(_closeButton, nameof(Button.Clicked), OnBackgroundButtonClick);
    }

    protected override void OnShow()
    {
        _headerLocalize.SetLocalizedText(_header);
        _bodyLocalize.SetLocalizedText(_body);
    }

    protected override void OnHide()
    {
        base.OnHide();
        _iconH.ReleaseIfValid();
        _headerIconH.ReleaseIfValid();
        (_onFirstButtonClick, _onSecondButtonClick) = (null, null);
    }

    protected override void OnConfirmButtonClick()
    {
        var onFirstButtonClick = _onFirstButtonClick;
        base.OnConfirmButtonClick();
        onFirstButtonClick?.Invoke();
    }

    private void OnSecondButtonClick()
    {
        var onSecondButtonClick = _onSecondButtonClick;
        OnBackgroundButtonClick();
        onSecondButtonClick?.Invoke();
    }

    private void SetFirstButtonTerm(string term)
    {
        _firstButtonLocalize.Term = term;
        if (_otherFirstButtonLocalize is not null)
            _otherFirstButtonLocalize.Term = term;
    }

    /// <summary>Puts two equal buttons side by side.</summary>
    /// <param name="destroys">The first one warns by its colour.</param>
    private void UseTwoButtons(bool destroys)
    {
        if (_otherFirstButton is null)
            return;
        var theme = Stage.Ui.Theme;
        _otherFirstButton.Get<Image>()!.Color = theme.Color(destroys ? "danger" : "accent");
        if (_otherFirstButtonLocalize is not null)
            _otherFirstButtonLocalize.Color = theme.Color(destroys ? "ink" : "onAccent");
        _otherFirstButton.Owner.SetActive(true);
        _confirmButton?.Owner.SetActive(false);
    }

    private AssetHandle<Sprite>? SetPicture(Image image, AssetHandle<Sprite>? before, string spriteId)
    {
        before.ReleaseIfValid();
        image.Owner.SetActive(true);
        return Stage.Assets.LoadSpriteAsync(spriteId).SetToImageWhenReady(image);
    }
}
