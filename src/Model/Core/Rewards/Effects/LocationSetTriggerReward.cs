/*
 * Ignores the entity and works on the location where the player is; GetCurrentLocation throws when
 * there is none. Since the value comes from the node, the same reward can set a trigger to true or
 * false.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Sets a trigger of the current location.</summary>
[TypeKey<IReward>("location_set_trigger")]
public sealed class LocationSetTriggerReward(RawNode node) : ActionReward(node)
{
    private readonly string _triggerId = node.GetString("trigger_id");
    private readonly bool _value = node.GetBool("value");
    private readonly bool _saveTrigger = node.GetBool("save_trigger");

    protected override void Apply(IEntity entity, World world) => world.GetCurrentLocation().SetTrigger(_triggerId, _value, _saveTrigger);
}
