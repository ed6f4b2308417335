using Murvel.Model.Items;

namespace Murvel.Model.Interface;

/// <summary>What a loot box on the map may hold.</summary>
public sealed record NavMapLootboxTooltipModel(LootboxDescription LootboxDescription) : ITooltipModel
{
    public string Type => "nav_map_lootbox";

    public bool HideOnDeselect => false;
}
