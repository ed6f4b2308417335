using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Coins that pass from a named sender to a named receiver.</summary>
[TypeKey<CoinDefinitionDescription>("virtual")]
public sealed class VirtualCoinDefinitionDescription(string id, RawNode node, References references)
    : CoinDefinitionDescription(id, node, references)
{
    public void SendVirtualCoinTransaction(Player player, string sender, string receiver) =>
        player.ApplyTransactionReceipt(this, sender: sender, receiver: receiver);
}
