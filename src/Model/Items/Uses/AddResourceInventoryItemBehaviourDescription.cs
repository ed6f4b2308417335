/*
 * Holds which resource to add and how much; ItemUse.AddResource caps the amount at the room in a
 * RecoveryResource and consumes the item even when nothing fits.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Adds to one of the player's resources.</summary>
[TypeKey<InventoryItemBehaviourDescription>("add_resource")]
public sealed class AddResourceInventoryItemBehaviourDescription(string id, RawNode node) : InventoryItemBehaviourDescription(id, node)
{
    public string ResourceId { get; } = node.GetId<ResourceDescription>("resource");
    public int Amount { get; } = node.GetInt("amount");
}
