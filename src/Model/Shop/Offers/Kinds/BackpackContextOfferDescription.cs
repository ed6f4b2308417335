/*
 * Reads the stack id of the offered backpack from the node's backpack section, for the model to
 * rank against the one that is worn.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The backpack that is offered.</summary>
[TypeKey<ContextOfferDescription>("backpack_offer")]
public sealed class BackpackContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    public string BackpackStackId { get; } = node.GetNode("backpack").GetId<InventoryStackDescription>("stack_id");
}
