/*
 * Reads a coin entry of a basket and resolves its coin while the design data loads, so an
 * unsupported coin type stops the load instead of failing at a purchase.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Premium currency, or a coin that is only counted.</summary>
[TypeKey<ShopV2ItemDescription>("coin")]
public sealed class ShopV2CoinItemDescription : ShopV2ItemDescription
{
    public ShopV2CoinItemDescription(RawNode node, References references) : base(node, references)
    {
        Coin = references.CoinDefinitions[node.GetString("coin_id")];
        if (Coin is not (DonutCoinDefinitionDescription or LogicalCoinDefinitionDescription))
            throw new InvalidDataException($"Fatal. References. ShopV2. coin_id '{Coin.Id}' donut or logical types is supported");
    }

    public CoinDefinitionDescription Coin { get; }

    /// <summary>
    /// Only the coin's id goes into the record; the model looks the coin up again.
    /// </summary>
    public override ShopV2ItemData ToData() => InitData(new ShopV2CoinItemData { CoinId = Coin.Id });
}
