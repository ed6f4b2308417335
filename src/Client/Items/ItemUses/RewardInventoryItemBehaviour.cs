/*
 * Takes the reward at once and then gives the usual notice, which reads the item's name and sound
 * from the use's own stack.
 */
using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Gives a reward.</summary>
[TypeKey<InventoryItemBehaviour>("reward")]
public sealed class RewardInventoryItemBehaviour(GameManager manager)
    : InventoryItemBehaviour<RewardInventoryItemBehaviourDescription>(manager)
{
    public override bool UseInteractively(ItemUse use)
    {
        use.TakeReward(World);
        NotifyHud(use);
        return true;
    }
}
