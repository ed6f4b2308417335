namespace Murvel.Model.Items.Uses;

/// <summary>Food for pets.</summary>
[TypeKey<InventoryItemBehaviourDescription>("pet_food")]
public sealed class PetFoodInventoryItemBehaviourDescription(string id, RawNode node) : InventoryItemBehaviourDescription(id, node);
