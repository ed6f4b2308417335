using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The kind of bag into which a used-up resource object spills.</summary>
public sealed class ResourceObjectDropDescription(RawNode node)
{
    public string ResourceObjectId { get; } = node.GetId<ResourceObjectDescription>("resource_object_id");

    public ResourceObjectDescription? ResourceObject { get; private set; }

    public void CacheDependencies(References references) =>
        ResourceObject = ResourceObjectId == "" ? null : references.ResourceObjects[ResourceObjectId];
}
