/*
 * Setup snaps the bar to the player's experience before the purchase, and AfterPurchase animates
 * from there to the new standing.
 */
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Sells experience, and stays to show it arrive.</summary>
[TypeKey<DialogController>("shop_v2_exp_pack")]
public sealed class ShopV2ExpPackDialog : ShopV2CommonPackDialog
{
    [Authored] private ShopV2ExpProgressBar _expBar;

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        _expBar.FetchCurrentPlayerExp(_manager.RunningPlayer);
    }

    /// <summary>
    /// Hides the pay buttons but not the window, so that the bar can be watched.
    /// </summary>
    protected override void AfterPurchase()
    {
        _payButtons?.SetButtonsVisible(false);
        _expBar.AnimateToCurrentPlayerExp(_manager.RunningPlayer);
    }
}
