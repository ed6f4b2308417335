using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>
/// The character has room for one more of an item: in a free cell or on a stack, with "check_equip" also an equipped one.
/// </summary>
[TypeKey<IRequirement>("inventory_empty_slot")]
public sealed class InventoryEmptySlotRequirement(RawNode node) : Requirement(node)
{
    private readonly string _rewardStack = node.GetId<InventoryStackDescription>("reward_stack");
    private readonly bool _checkEquip = node.GetBool("check_equip");

    public override bool Check(IEntity entity, World world)
    {
        var (character, item) = ((CharacterModel)entity, world.References.InventoryStacks[_rewardStack]);
        return character.Inventories.StackAmountFreeSpace(item) > 0
            || (_checkEquip && character.Equip.StackAmountFreeSpace(item) > character.Equip.FreeCellsCount(item) * item.MaxAmount);
    }
}
