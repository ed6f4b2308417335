/*
 * Adds a container type, read from the node at construction, to the description that storing
 * buildings such as chests share.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A building that stores items.</summary>
public abstract class BaseContainerBuildingDescription(string id, RawNode node, References references)
    : BuildingDescription(id, node, references)
{
    public ContainerType ContainerType { get; } = node.GetEnum<ContainerType>("container_type");
}
