using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A resource that falls back to 0 some time after its last change.</summary>
[TypeKey<ResourceDescription>("expiring_resource")]
public sealed class ExpiringResourceDescription(string id, RawNode node) : ResourceDescription(id, node)
{
    /// <summary>Seconds.</summary>
    public double Period { get; } = node.GetDouble("period");
}
