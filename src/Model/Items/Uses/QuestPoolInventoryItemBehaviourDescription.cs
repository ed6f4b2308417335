/*
 * Names the quest pool whose board the item fills, kept as the id from quest_pool_id and not as a
 * resolved QuestPoolDescription.
 */
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Fills the board of a quest pool.</summary>
[TypeKey<InventoryItemBehaviourDescription>("quest_pool")]
public sealed class QuestPoolInventoryItemBehaviourDescription(string id, RawNode node) : InventoryItemBehaviourDescription(id, node)
{
    public string QuestPoolId { get; } = node.GetId<QuestPoolDescription>("quest_pool_id");
}
