using Murvel.Shared.Data;

namespace Murvel.Model.Core;

/// <summary>Makes the resource that a description calls for.</summary>
public static class ResourcesFactory
{
    public static Resource CreateResource(ResourceDescription description, ResourceData data, World world) => description switch
    {
        LimitedResourceDescription limited => new LimitedResource(limited, (LimitedResourceData)data),
        RecoveryResourceDescription recovery => new RecoveryResource(recovery, (RecoveryResourceData)data, world),
        ExpiringResourceDescription expiring => new ExpiringResource(expiring, (ExpiringResourceData)data, world),
        { Type: "static_resource" } => new StaticResource(description, (StaticResourceData)data),
        _ => throw new ArgumentException($"Unknown resource type: {description.Type}"),
    };
}
