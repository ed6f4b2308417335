using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>What an assault costs, and what comes back if none can be started.</summary>
public sealed class ClanPvPAssaultPriceDescription(RawNode node, References references)
{
    public DonutCoinDefinitionDescription Price { get; } = references.CoinDefinitions.Get<DonutCoinDefinitionDescription>(node.GetString("price"));

    public DonutCoinDefinitionDescription Refund { get; } = references.CoinDefinitions.Get<DonutCoinDefinitionDescription>(node.GetString("refund"));
}
