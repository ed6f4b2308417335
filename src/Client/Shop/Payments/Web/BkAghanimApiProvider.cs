using Murvel.Client.Core;
using Murvel.Shared.Network;

namespace Murvel.Client.Shop;

/// <summary>The hub's store.</summary>
public sealed class BkAghanimApiProvider(GameManager manager) : WebStoreApi(manager, "aghanim")
{
    public void GetCheckoutUrl(string sku, Action<WebCheckoutPage> onSuccess, Action<string> onError) => Start(
        CommandType.transaction_aghanim_start,
        sku,
        new() { ["item"] = sku, ["locale"] = Translator.CurrentLanguage.Code },
        reply => onSuccess(new WebCheckoutPage(reply.Text("payment_url"), reply.Text("order_id"))),
        onError);

    /// <summary>Those that are paid and not received.</summary>
    public void GetUnconsumedOrders(Action<List<(string Sku, string OrderId)>> onComplete) =>
        Get("web_orders", order => (order.Text("item_sku"), order.Text("order_id")), onComplete);
}
