namespace Murvel.Model.Items.Uses;

/// <summary>Opens the builder with a building selected.</summary>
[TypeKey<InventoryItemBehaviourDescription>("build")]
public sealed class BuildInventoryItemBehaviourDescription(string id, RawNode node) : InventoryItemBehaviourDescription(id, node)
{
    public string ConstructionId { get; } = node.GetId<BuildingDescription>("construction_id");
}
