/*
 * Puts a price on a button, either a number of coins or whatever the payment of a pack formats.
 * Both ways end in Show, which sets the text, both currency icons and the block anew, so a button
 * can be set up repeatedly without keeping anything from the last price.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Story;

/// <summary>A button that shows a price in gold, or that of a pack in whatever it is sold for.</summary>
public sealed class CombinedPriceButton : ControllerBase
{
    [Authored] private Button _button;
    [Authored] private Text _price;
    [Authored] private SceneObject _gold;
    [Authored] private SceneObject _donuts;

    public event Action? Clicked
    {
        add => _button.Clicked += value;
        remove => _button.Clicked -= value;
    }

    public void SetupCoins(int coins) => Show(coins.ToStringLookup(), isGold: true, isDonuts: false, null);

    /// <summary>Without a pack it hides.</summary>
    public void SetupIap(ShopV2PackModel? pack, string? blockedReason = null)
    {
        if (pack is null)
            Owner.SetActive(false);
        else
            Show(pack.Payment.FormatPrice(), pack.Payment is ShopV2CoinPayment, pack.Payment is ShopV2DonutPayment, blockedReason);
    }

    private void Show(string price, bool isGold, bool isDonuts, string? blockedReason)
    {
        // SetupIap may have hidden the button earlier for want of a pack, so each price switches
        // it on again.
        Owner.SetActive(true);
        _price.Value = price;
        _gold.SetActive(isGold);
        _donuts.SetActive(isDonuts);
        _button.SetBlocked(blockedReason);
    }
}
