using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Grants a reward and, if it has both texts, tells of it in a window.</summary>
[TypeKey<InventoryItemBehaviourDescription>("map_reward")]
public sealed class MapRewardInventoryItemBehaviourDescription(string id, RawNode node) : InventoryItemBehaviourDescription(id, node)
{
    public string RewardId { get; } = node.GetId<RewardContainer>("reward_id");
    public string RequirementId { get; } = node.GetId<RequirementContainer>("requirement_id");
    public string DialogHeader { get; } = node.GetTerm("dialog_header");
    public string DialogDescription { get; } = node.GetTerm("dialog_description");
}
