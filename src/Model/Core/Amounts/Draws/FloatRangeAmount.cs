/*
 * Holds two bounds, from the data or from code, and draws between them on each Generate.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A uniform real number; both ends are included.</summary>
[TypeKey<IAmount>("float_range")]
public sealed class FloatRangeAmount : Amount
{
    public FloatRangeAmount(RawNode node)
        : base(node)
    {
        (Min, Max) = (node.GetFloat("min"), node.GetFloat("max"));
        node.Require(Min <= Max, "max", "is below \"min\"");
    }

    public FloatRangeAmount(float min, float max) => (Min, Max) = (min, max);

    public float Min { get; }

    public float Max { get; }

    /// <summary>
    /// The draw between floats includes its upper end, so it needs no + 1 as the whole numbers in
    /// RangeAmount do.
    /// </summary>
    public override double Generate(IEntity entity, World world) => world.Randoms.EngineRange(Min, Max);
}
