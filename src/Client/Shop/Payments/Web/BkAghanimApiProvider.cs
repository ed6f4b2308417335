using Murvel.Client.Core;
using Murvel.Client.Interface;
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

    /// <summary>Tells in words what the player is about to pay for, for pages that don't know the game's packs.</summary>
    /// <returns>False if it isn't a pack of the shop.</returns>
    public bool GetProductNameAndDescription(string productId, out string? name, out string? description)
    {
        (name, description) = (null, null);
        if (Manager.PaymentsManager.GetProductAnalyticsContext(productId)?.PackId is not { } packId
            || Manager.Player?.ShopV2Model.GetPack(packId) is not { } pack)
            return false;

        var view = Manager.References?.OfferViews.GetValueOrDefault(pack.GetOfferViewId());
        var (nameTerm, descriptionTerm) = (pack.Description.Name, pack.Description.ContainsDescription);
        if (nameTerm.Length == 0 && view is not null)
            (nameTerm, descriptionTerm) = (view.HeaderLocalisationId, view.DescLocalisationId);
        name = Translate(nameTerm.Length > 0 ? nameTerm : pack.GetName());
        description = Translate(descriptionTerm.Length > 0 ? descriptionTerm : view?.DescLocalisationId);
        return true;

        static string? Translate(string? term) => string.IsNullOrEmpty(term) ? null : term.ToLocalized();
    }

    /// <summary>Those that are paid and not received.</summary>
    public void GetUnconsumedOrders(Action<List<(string Sku, string OrderId)>> onComplete) =>
        Get("web_orders", order => (order.Text("item_sku"), order.Text("order_id")), onComplete);
}
