/*
 * Adds one flag to the common zone trigger settings, read from the trigger's node at construction
 * and fixed from then on.
 */
namespace Murvel.Model.Locations.Zones;

/// <summary>Tells behaviour trees who enters and leaves.</summary>
[TypeKey<ZoneTriggerDescription>("behavior_designer")]
public sealed class BehaviorDesignerZoneTriggerDescription(string id, RawNode node, References references)
    : ZoneTriggerDescription(id, node, references)
{
    public bool CreateBehaviourOnTrigger { get; } = node.GetBool("create_behaviour_on_trigger");
}
