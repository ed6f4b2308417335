/*
 * Asks the world's current location whether the configured trigger is set; the entity is ignored.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A trigger of the current location is set.</summary>
[TypeKey<IRequirement>("location_trigger")]
public sealed class LocationTriggerRequirement(RawNode node) : Requirement(node)
{
    private readonly string _triggerId = node.GetString("trigger_id");

    /// <summary>
    /// Without a current location the answer is false.
    /// </summary>
    public override bool Check(IEntity entity, World world) => world.GlobalMap.Current?.CheckTrigger(_triggerId) ?? false;
}
