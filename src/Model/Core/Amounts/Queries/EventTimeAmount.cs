using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Seconds until the time of a map event, negative once it has passed; 0 without the event.</summary>
[TypeKey<IAmount>("event_time")]
public sealed class EventTimeAmount(RawNode node) : Amount(node)
{
    private readonly string _event = node.GetId<GlobalMapEventDescription>("event");

    public override double Generate(IEntity entity, World world) => world.GlobalMapMovement.Events.GetEventTime(_event);
}
