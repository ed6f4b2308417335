/*
 * Yields one fixed number, read once from the node's "amount" key or passed in directly, so the
 * minimum, the maximum and each generated value are equal.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A constant.</summary>
[TypeKey<IAmount>("single")]
public sealed class SingleAmount : Amount
{
    public SingleAmount(RawNode node)
        : base(node) =>
        Amount = node.GetDouble("amount");

    public SingleAmount(double amount) => Amount = amount;

    public double Amount { get; }

    public override double Generate(IEntity entity, World world) => Amount;

    public override double GetMin() => Amount;

    public override double GetMax() => Amount;
}
