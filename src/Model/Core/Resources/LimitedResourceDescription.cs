/*
 * Reads the cap from the design data once; LimitedResource copies it and limits each written
 * amount to it.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A resource with a cap.</summary>
[TypeKey<ResourceDescription>("limited_resource")]
public sealed class LimitedResourceDescription(string id, RawNode node) : ResourceDescription(id, node)
{
    public double MaxAmount { get; } = node.GetDouble("max_amount");
}
