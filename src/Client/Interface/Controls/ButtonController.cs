using Murvel.Client.Core;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>A button with a label and a price. Clicked while it can't be used, it says so.</summary>
public sealed class ButtonController : ControllerBase, IPointerClickHandler, ITooltipInfoProvider
{
    internal const string InactiveSound = UiSounds.InactiveButtonClick;

    [Authored] private Button _button;
    [Authored] private Text? _text;
    [Authored] private SceneObject? _priceRoot;
    [Authored] private Text? _priceCount;

    private IButtonTooltipInfoProvider? _tooltipInfoProvider;

    public event Action? Clicked
    {
        add => _button.Clicked += value;
        remove => _button.Clicked -= value;
    }

    [NotAuthored]
    public bool Interactable
    {
        get => _button.Interactable;
        set => _button.Interactable = value;
    }

    /// <param name="text">Ready to be shown.</param>
    public void SetText(string text)
    {
        if (_text is not null)
            _text.Value = text;
    }

    /// <summary>None or an empty text hides the price.</summary>
    public void SetPrice(string? priceText)
    {
        if (_priceRoot is null || _priceCount is null)
            return;
        _priceCount.Value = priceText ?? "";
        _priceRoot.SetActive(!string.IsNullOrEmpty(priceText));
    }

    public void SetPrice(ShopV2WalletAmountDescription? price) => SetPrice(price?.Amount.ToStringLookup());

    /// <summary>A <see cref="TooltipTarget"/> beside it shows that while the button can't be used.</summary>
    public void SetInactiveTooltip(IButtonTooltipInfoProvider? provider) => _tooltipInfoProvider = provider;

    public ITooltipModel? GetTooltipModel() => _button.Interactable ? null : _tooltipInfoProvider?.GetTooltipModel();

    public void OnPointerClick(PointerEvent pointer) => ClickInactiveButtonSound.PlayIfInactive(_button);
}
