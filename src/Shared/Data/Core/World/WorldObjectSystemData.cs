/*
 * Saves the counter behind instance ids, so that numbering can continue after a reload without
 * repeating ids.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class WorldObjectSystemData
{
    /// <summary>The next instance id.</summary>
    [JsonName("instance_id_counter")] public int InstanceIdCounter;
}
