using Murvel.Client.Core;
using Murvel.Shared.Network;

namespace Murvel.Client.Shop;

/// <summary>The store of a payment service.</summary>
public sealed class XsollaPurchasesServerApi(GameManager manager) : WebStoreApi(manager, "xsolla")
{
    public void GetXsollaPaymentUrl(string itemId, Action<WebCheckoutPage> onSuccess, Action<string> onError) => Start(
        CommandType.transaction_xsolla_start,
        itemId,
        new()
        {
            ["player_name"] = Manager.Player?.Name,
            ["transaction_id"] = itemId,
            ["language_code"] = Translator.CurrentLanguage.Code,
        },
        reply => onSuccess(new WebCheckoutPage(reply.Text("payment_url"), reply.Text("order_id", "0"))),
        onError);
}
