/*
 * Names the reward that ItemUse.TakeReward looks up in References.Rewards and awards, after
 * consuming the item, when its behaviour isn't a map reward.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Grants a reward.</summary>
[TypeKey<InventoryItemBehaviourDescription>("reward")]
public sealed class RewardInventoryItemBehaviourDescription(string id, RawNode node) : InventoryItemBehaviourDescription(id, node)
{
    public string RewardId { get; } = node.GetId<RewardContainer>("reward_id");
}
