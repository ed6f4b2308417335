/*
 * Adds to the common offer settings the item stack id of one backpack, read from the nested
 * "backpack" node.
 */
namespace Murvel.Model.Offers.Kinds;

/// <summary>The backpack that is offered.</summary>
[TypeKey<ContextOfferDescription>("backpack_offer")]
public sealed class BackpackContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    public string BackpackStackId { get; } = node.GetNode("backpack").GetId<InventoryStackDescription>("stack_id");
}
