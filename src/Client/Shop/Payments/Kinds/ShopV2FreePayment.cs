/*
 * Delivers the pack within Pay, unless it holds VIP time, which has to be requested first.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Costs nothing. Only free VIP time needs the server's word.</summary>
public sealed class ShopV2FreePayment(GameManager manager, ShopV2PackModel pack, ShopV2FreePaymentDescription own, World world)
    : GamePayment(manager, pack, own, world)
{
    /// <summary>
    /// The description is a term to translate; an empty one gives way to the common claim text.
    /// </summary>
    public override string FormatPrice() => GetTranslation(own.Description.Length > 0 ? own.Description : "ui_button_shop_claim_button");

    public override void Pay(ShopV2AnalyticsContext analyticsContext, Action? onComplete)
    {
        base.Pay(analyticsContext, onComplete);
        // No server item, or one with an empty VIP list, needs no request.
        if (Pack.Description.ServerPayItem is not { VipItems.Count: > 0 })
        {
            Deliver();
            return;
        }

        Waiting.AddActionInProgress(Waiting.UseCases.FreeVip, delay: 2);
        // Combined delegates run in order, so the pack is delivered before the waiting mark goes.
        Manager.VipsManager.RequestApplyFreeVip((Action)Deliver + StopWaiting, StopWaiting);
    }

    private void StopWaiting() => Waiting.RemoveActionInProgress(Waiting.UseCases.FreeVip);
}
