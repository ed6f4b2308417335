using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A point in time: a fixed one or the present, and an offset in seconds.</summary>
public sealed class TimeJointDescription(RawNode node)
{
    public double Ts { get; } = node.GetDouble("ts");
    public bool RelativeNow { get; } = node.GetBool("relative_now");
    public double Offset { get; } = node.GetDouble("offset");

    public double Evaluate(World world) => (RelativeNow ? world.TsNow.Now : Ts) + Offset;
}
