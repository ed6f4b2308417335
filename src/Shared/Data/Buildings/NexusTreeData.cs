/*
 * Holds a nexus tree's id, null until set.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Buildings;

public sealed class NexusTreeData
{
    [JsonName("nexus_tree_id")] public string? NexusTreeId;
}
