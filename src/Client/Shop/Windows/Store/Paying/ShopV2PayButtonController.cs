/*
 * Draws a price, an optional old price and a currency icon, and passes on the clicks of its inner
 * button. While unavailable it holds a title and description from which its tooltip is built, and
 * SetAvailable clears them.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>A button with a price on it.</summary>
public sealed class ShopV2PayButtonController : ControllerBase, ITooltipInfoProvider
{
    [Authored] private Button _button;
    [Authored] private Text _text;
    [Authored] private Text _oldPriceText;
    [Authored] private SceneObject _oldPriceRoot;
    [Authored] private SceneObject _coinIcon;
    [Authored] private SceneObject _donutIcon;

    private (string Title, string Description)? _tooltip;

    public event Action? Clicked
    {
        // Handlers go straight to the inner button, so this class keeps no list of its own.
        add => _button.Clicked += value;
        remove => _button.Clicked -= value;
    }

    public void SetPrice(string text, string? oldPrice = null)
    {
        _text.SetLocalizedText(text);
        // Null and empty both hide the old price.
        _oldPriceRoot.SetActive(!string.IsNullOrEmpty(oldPrice));
        _oldPriceText.Value = oldPrice ?? "";
    }

    public void SetCoinIconVisible(bool isVisible) => _coinIcon.SetActive(isVisible);

    public void SetDonutIconVisible(bool isVisible) => _donutIcon.SetActive(isVisible);

    /// <summary>The terms tell why.</summary>
    public void SetUnavailable(string tooltipTitle, string tooltipDescription)
    {
        // The button is switched off but stays selectable, so that the tooltip with the reason can
        // still be reached.
        _tooltip = (tooltipTitle, tooltipDescription);
        (_button.Interactable, _button.SelectableWhileOff) = (false, true);
    }

    public void SetAvailable() => (_tooltip, _button.Interactable) = (null, true);

    /// <summary>
    /// Gives null while the button is available, and also when there is no game manager or world
    /// yet.
    /// </summary>
    public ITooltipModel? GetTooltipModel() => _tooltip is var (title, description) && GameManager.Instance?.World is { } world
        ? TooltipModel.BuildFromTermText(title, description, world)
        : null;
}
