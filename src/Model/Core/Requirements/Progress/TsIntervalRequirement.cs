/*
 * Compares the world's clock with both ends at each check. From 100 to 200 it holds at 100 and 200
 * but not at 201; a start later than the end can't hold.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Now lies between two timestamps; both are included.</summary>
[TypeKey<IRequirement>("ts_interval")]
public sealed class TsIntervalRequirement(RawNode node) : Requirement(node)
{
    public double TsStart { get; } = node.GetDouble("ts_start");

    public double TsEnd { get; } = node.GetDouble("ts_end");

    public override bool Check(IEntity entity, World world) => TsStart <= world.TsNow.Now && world.TsNow.Now <= TsEnd;
}
