/*
 * Generates each amount once, in the order of the data, and keeps the best value so far;
 * subclasses decide through Beats which of two values is better.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Picks one of several amounts: the first, unless a later one beats it.</summary>
public abstract class ExtremeAmount : Amount
{
    private readonly IAmount[] _amounts;

    protected ExtremeAmount(RawNode node, References references)
        : base(node)
    {
        _amounts = node.GetRules<IAmount>("amounts", references);
        // Generate starts from the first amount without looking at the length, so the list must
        // have one.
        node.Require(_amounts.Length > 0, "amounts", "needs at least one amount");
    }

    public override double Generate(IEntity entity, World world)
    {
        var result = _amounts[0].Generate(entity, world);
        foreach (var amount in _amounts.AsSpan(1))
        {
            var value = amount.Generate(entity, world);
            if (Beats(value, result))
                result = value;
        }

        return result;
    }

    protected abstract bool Beats(double value, double best);
}
