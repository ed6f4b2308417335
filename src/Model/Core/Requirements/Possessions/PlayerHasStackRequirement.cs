/*
 * Looks the configured item up in the inventories of the player's character. Finding a stack is
 * enough, as its amount isn't compared; the entity is ignored.
 */
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>An item is in the player's inventories.</summary>
[TypeKey<IRequirement>("player_has_stack")]
public sealed class PlayerHasStackRequirement(RawNode node) : Requirement(node)
{
    private readonly string _stack = node.GetId<InventoryStackDescription>("stack");

    public override bool Check(IEntity entity, World world) => world.Player.Character.Inventories.GetStack(_stack) is not null;
}
