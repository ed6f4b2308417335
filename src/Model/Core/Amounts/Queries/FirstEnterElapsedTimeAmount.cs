using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The timestamp of the player's first launch; subtract it from "ts_now" for the time since.</summary>
[TypeKey<IAmount>("first_enter_elapsed_time")]
public sealed class FirstEnterElapsedTimeAmount(RawNode node) : Amount(node)
{
    public override double Generate(IEntity entity, World world) => ((Player)entity).FirstLaunchTs;
}
