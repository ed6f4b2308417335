using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>What a loot box on the map may hold.</summary>
public sealed class NavMapLootboxTooltipController : CellsTooltipView<NavMapLootboxTooltipModel>
{
    public override bool Interactable => true;

    protected override void Build(NavMapLootboxTooltipModel model) =>
        Items.Fill(model.LootboxDescription.GetAllLootboxItems(), static (cell, entry) => cell.Show(entry));
}
