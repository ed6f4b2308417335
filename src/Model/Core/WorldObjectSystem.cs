using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Core;

/// <summary>Gives the objects of locations ids that stay unique across restarts.</summary>
public sealed class WorldObjectSystem(WorldObjectSystemData data)
{
    public string GenerateInstanceId() => data.InstanceIdCounter++.ToStringLookup();
}
