using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Has every group of map events spawn its events.</summary>
[TypeKey<IReward>("global_map_event")]
public sealed class GlobalMapEventReward(RawNode node) : ActionReward(node)
{
    protected override void Apply(IEntity entity, World world) => world.GlobalMapMovement.Events.SpawnEvents();
}
