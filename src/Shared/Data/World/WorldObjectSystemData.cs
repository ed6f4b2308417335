/*
 * Saves the instance id counter, so numbering can continue after a load.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.World;

public sealed class WorldObjectSystemData
{
    /// <summary>The next instance id.</summary>
    [JsonName("instance_id_counter")] public int InstanceIdCounter;
}
