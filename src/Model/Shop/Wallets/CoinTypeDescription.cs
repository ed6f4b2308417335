using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A kind of coins. Its id is also that of the wallet which holds them.</summary>
public sealed class CoinTypeDescription(string id, RawNode node) : Description(id)
{
    public string Icon { get; } = node.GetAddress("icon");

    public string Name { get; } = node.GetTerm("name");

    public string Description { get; } = node.GetTerm("description");

    public Rarity Rarity { get; } = node.GetEnum<Rarity>("rarity");

    public string AnalyticsId { get; } = node.GetString("analytics_id", id);
}
