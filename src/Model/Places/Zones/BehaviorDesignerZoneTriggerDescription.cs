/*
 * Adds one flag to the radius and relation that the base zone reads; the type key
 * "behavior_designer" in a node selects this class.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Tells behaviour trees who enters and leaves.</summary>
[TypeKey<ZoneTriggerDescription>("behavior_designer")]
public sealed class BehaviorDesignerZoneTriggerDescription(string id, RawNode node, References references)
    : ZoneTriggerDescription(id, node, references)
{
    public bool CreateBehaviourOnTrigger { get; } = node.GetBool("create_behaviour_on_trigger");
}
