/*
 * Looks the description's type up among the registered resource models and builds the match from
 * description, data and world; an unregistered type ends in an ArgumentException that names it.
 */
using Murvel.Shared.Data;

namespace Murvel.Model.Core;

/// <summary>Makes the resource that a description calls for.</summary>
public static class ResourcesFactory
{
    public static Resource CreateResource(ResourceDescription description, ResourceData data, World world) =>
        ModelFactoryManager.Factory.ContainsKey<Resource>(description.Type)
            ? ModelFactoryManager.Build<Resource>(description.Type, description, data, world)
            : throw new ArgumentException($"Unknown resource type: {description.Type}");
}
