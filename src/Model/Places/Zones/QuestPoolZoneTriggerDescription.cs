using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Starts the first quest of a pool when the player enters, unless one is active.</summary>
[TypeKey<ZoneTriggerDescription>("quest_pool")]
public sealed class QuestPoolZoneTriggerDescription(string id, RawNode node, References references)
    : ZoneTriggerDescription(id, node, references)
{
    public string QuestPoolId { get; } = node.GetId<QuestPoolDescription>("quest_pool_id");
}
