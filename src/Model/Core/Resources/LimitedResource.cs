/*
 * Keeps its amount in the saved record and applies the cap on writing only, so a saved amount
 * above the cap is read back as it is.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>An amount with a cap, and no floor.</summary>
[TypeKey<Resource>("limited_resource")]
public sealed class LimitedResource : Resource
{
    private readonly LimitedResourceData _data;

    public LimitedResource(LimitedResourceDescription description, LimitedResourceData data, World world)
        : base(description)
    {
        (_data, Maximum) = (data, description.MaxAmount);
        DataSharing.Register(data, this, world);
    }

    public double Maximum { get; }

    public override double Amount
    {
        get => _data.Amount;
        // With a cap of 100, setting 130 stores and announces 100.
        set => Store(ref _data.Amount, Math.Min(value, Maximum));
    }
}
