/*
 * Turns each entry of the generation result into a placer instance that shares one live model,
 * location and world.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>All placer instances of a location.</summary>
public sealed class LocationLivePlacerInstances(LocationLive live, LocationModel location, World world)
{
    private readonly List<LocationLivePlacerInstance> _instances = [];

    public IReadOnlyList<LocationLivePlacerInstance> PlacerInstancesList => _instances;

    /// <summary>
    /// Appends without clearing, so a second call would list the candidates twice.
    /// </summary>
    public void BuildPlacerInstances()
    {
        foreach (var info in live.GenerationState.ResultInfoList)
            _instances.Add(new LocationLivePlacerInstance(info, live, location, world));
    }
}
