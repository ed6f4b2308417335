using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The heart of the home base: its tier is the base's level.</summary>
[TypeKey<BuildingDescription>("nexus")]
public sealed class NexusBuildingDescription(string id, RawNode node, References references)
    : CollectionBuildingDescription(id, node, references)
{
    public NexusTreeLevelDescription? NexusTreeDescription { get; } =
        node.ContainsKey("nexus_tree_id") ? references.NexusTree.Levels[node.GetString("nexus_tree_id")] : null;
}
