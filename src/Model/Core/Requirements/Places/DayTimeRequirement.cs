using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>It is a certain phase of the day; without a phase it never holds.</summary>
[TypeKey<IRequirement>("day_time")]
public sealed class DayTimeRequirement(RawNode node) : Requirement(node)
{
    public DayNightState? DayState { get; } = node.GetString("state").Length > 0 ? node.GetEnumStrict<DayNightState>("state") : null;

    public override bool Check(IEntity entity, World world) => world.Player.DayNightTime.CurrentState == DayState;
}
