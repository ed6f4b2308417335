/*
 * Sends score to a wallet picked at run time: GetTypeId prefers the Type of the given state, and
 * falls back to the definition's own coin type when that is null.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Score that goes into the wallet of the running event.</summary>
[TypeKey<CoinDefinitionDescription>("event_score")]
public sealed class EventScoreCoinDefinitionDescription(string id, RawNode node, References references)
    : CoinDefinitionDescription(id, node, references)
{
    public void SendEventScoreTransaction(Player player, DynamicTypeState dynamicTypeState, string sender, string receiver) =>
        player.ApplyTransactionReceipt(this, null, dynamicTypeState, sender, receiver);
}
