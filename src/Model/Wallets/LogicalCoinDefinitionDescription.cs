/*
 * Registers the "logical" kind of coin, which is awarded by applying the definition itself as a
 * transaction receipt.
 */
namespace Murvel.Model.Wallets;

/// <summary>Coins that the game's rules grant.</summary>
[TypeKey<CoinDefinitionDescription>("logical")]
public sealed class LogicalCoinDefinitionDescription(string id, RawNode node, References references)
    : CoinDefinitionDescription(id, node, references)
{
    public void Award(Player player) => player.ApplyTransactionReceipt(this);
}
