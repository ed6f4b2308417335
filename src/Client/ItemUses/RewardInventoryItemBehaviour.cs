/*
 * Uses up the item first, then looks up the reward by the id in the item's description and awards
 * it to the player.
 */
namespace Murvel.Client.ItemUses;

/// <summary>Gives a reward.</summary>
[TypeKey<InventoryItemBehaviour>("reward")]
public sealed class RewardInventoryItemBehaviour(GameManager manager)
    : InventoryItemBehaviour<RewardInventoryItemBehaviourDescription>(manager)
{
    public override bool UseInteractively(ItemUse use)
    {
        ConsumeAndNotify(use);
        World.References.Rewards[Describe(use).RewardId].Reward.Award(Player, World);
        return true;
    }
}
