using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>An amount with a cap, and no floor.</summary>
[TypeKey<Resource>("limited_resource")]
public sealed class LimitedResource(LimitedResourceDescription description, LimitedResourceData data) : Resource(description)
{
    public double Maximum { get; } = description.MaxAmount;

    public override double Amount
    {
        get => data.Amount;
        set => Store(ref data.Amount, Math.Min(value, Maximum));
    }
}
