using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>How an item looks to a player whose story pass is below <see cref="MinBpLevel"/>. An empty text keeps the item's own.</summary>
public sealed class DynamicViewDescription(RawNode node)
{
    public int MinBpLevel { get; } = node.GetInt("min_bp_level");
    public Rarity? Rarity { get; } = node.ContainsKey("rarity") ? node.GetEnum<Rarity>("rarity") : null;
    public int Tier { get; } = node.GetInt("tier");
    public string Name { get; } = node.GetTerm("name");
    public string FullDescription { get; } = node.GetTerm("full_description");
    public string ProductionSourceDescription { get; } = node.GetTerm("product_source_description");
    public string ProductionSourceIcon { get; } = node.GetAddress("product_source_icon");
    public bool HideSourceWb { get; } = node.GetBool("hide_source_wb");
}
