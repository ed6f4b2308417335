/*
 * Passes each question about prices straight on to the payments manager and keeps no copy, so
 * every read asks it again.
 */
using Murvel.Model.Core;

namespace Murvel.Client.Shop;

/// <summary>Tells the models the store's prices.</summary>
public sealed class GamePaymentsProvider(PaymentsManager payments) : PaymentsProvider
{
    public override bool HasStore => payments.HasStore;

    public override double GetItemPrice(string id) => payments.GetItemPrice(id);

    public override string GetItemPriceCurrencyCode(string id) => payments.GetItemPriceCurrencyCode(id);
}
