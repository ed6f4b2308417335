using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>So many seconds have passed since the player's first launch.</summary>
[TypeKey<IRequirement>("first_enter_elapsed_time")]
public sealed class FirstEnterElapsedTimeRequirement(RawNode node) : Requirement(node)
{
    public double Time { get; } = node.GetDouble("time");

    public override bool Check(IEntity entity, World world) => Time <= world.TsNow.Now - ((Player)entity).FirstLaunchTs;
}
