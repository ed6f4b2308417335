using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Takes all of an item out of the player's inventories. What is equipped stays.</summary>
[TypeKey<IReward>("remove_stack")]
public sealed class RemoveStackReward(RawNode node) : ActionReward(node)
{
    private readonly string _stack = node.GetId<InventoryStackDescription>("stack");

    protected override void Apply(IEntity entity, World world) => InventoriesHelper.WipeStacks(world.Player.Character.Inventories, _stack);
}
