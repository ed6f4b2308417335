/*
 * Holds the balance limit and the wait before the second look at the balance, both from the node's
 * coins section.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>What counts as low on premium currency.</summary>
[TypeKey<ContextOfferDescription>("coins")]
public sealed class CoinsContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    public int BalanceThreshold { get; } = node.GetNode("coins").GetInt("balance_threshold");

    /// <summary>Seconds.</summary>
    public double BalanceRecheckDelay { get; } = node.GetNode("coins").GetDouble("balance_recheck_delay");
}
