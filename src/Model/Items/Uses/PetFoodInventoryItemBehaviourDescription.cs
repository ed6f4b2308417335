using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Food for pets.</summary>
[TypeKey<InventoryItemBehaviourDescription>("pet_food")]
public sealed class PetFoodInventoryItemBehaviourDescription(string id, RawNode node) : InventoryItemBehaviourDescription(id, node);
