/*
 * Grants coins by passing itself to the player's ApplyTransactionReceipt, with neither a time
 * price nor a replacement wallet.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Coins that the game's rules grant.</summary>
[TypeKey<CoinDefinitionDescription>("logical")]
public sealed class LogicalCoinDefinitionDescription(string id, RawNode node, References references)
    : CoinDefinitionDescription(id, node, references)
{
    public void Award(Player player) => player.ApplyTransactionReceipt(this);
}
