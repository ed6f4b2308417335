/*
 * Saves the id of a nexus tree; it is null until one is set.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class NexusTreeData
{
    [JsonName("nexus_tree_id")] public string? NexusTreeId;
}
