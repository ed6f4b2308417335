using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The current time, in seconds since the Unix epoch.</summary>
[TypeKey<IAmount>("ts_now")]
public sealed class TsNowAmount(RawNode node) : Amount(node)
{
    public override double Generate(IEntity entity, World world) => world.TsNow.Now;
}
