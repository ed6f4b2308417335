/*
 * Reads the stack id from the node's repair section; the model looks for a damaged stack of that
 * id on the player and at home.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The backpack whose repair is offered.</summary>
[TypeKey<ContextOfferDescription>("backpack_repair")]
public sealed class BackpackRepairContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    public string RepairableStackId { get; } = node.GetNode("repair").GetId<InventoryStackDescription>("stack_id");
}
