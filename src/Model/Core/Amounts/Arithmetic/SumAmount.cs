/*
 * Adds up its parts, generated anew on each call, whether they came from the data or from code.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The sum of its parts.</summary>
[TypeKey<IAmount>("sum")]
public sealed class SumAmount : Amount
{
    private readonly IAmount[] _amounts;

    public SumAmount(RawNode node, References references)
        : base(node) =>
        _amounts = node.GetRules<IAmount>("amounts", references);

    /// <summary>
    /// Copies the sequence, so later changes to the caller's collection don't reach this amount.
    /// </summary>
    public SumAmount(IEnumerable<IAmount> amounts) => _amounts = [.. amounts];

    public IReadOnlyList<IAmount> Amounts => _amounts;

    public override double Generate(IEntity entity, World world)
    {
        // Without parts the sum is 0.
        double sum = 0;
        foreach (var amount in _amounts)
            sum += amount.Generate(entity, world);
        return sum;
    }
}
