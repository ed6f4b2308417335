using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Bait for pets.</summary>
// Unused: murvels are caught with dice and patience.
[TypeKey<InventoryItemBehaviourDescription>("pet_bait")]
public sealed class PetBaitInventoryItemBehaviourDescription(string id, RawNode node) : InventoryItemBehaviourDescription(id, node)
{
    public string PetTier { get; } = node.GetString("pet_tier");
}
