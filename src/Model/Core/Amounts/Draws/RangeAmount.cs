/*
 * Holds two whole bounds, from the data or from code, and draws between them on each Generate.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A uniform whole number; both ends are included.</summary>
[TypeKey<IAmount>("range")]
public sealed class RangeAmount : Amount
{
    public RangeAmount(RawNode node)
        : base(node)
    {
        (Min, Max) = (node.GetInt("min"), node.GetInt("max"));
        node.Require(Min <= Max, "max", "is below \"min\"");
    }

    public RangeAmount(int min, int max) => (Min, Max) = (min, max);

    public int Min { get; }

    public int Max { get; }

    /// <summary>
    /// The whole-number draw leaves out its upper end: for 1 to 3 it gets 1 and 4, and gives 1, 2
    /// or 3.
    /// </summary>
    public override double Generate(IEntity entity, World world) => world.Randoms.EngineRange(Min, Max + 1);
}
