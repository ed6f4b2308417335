/*
 * Tracks the instances, objects and landmarks of one placer manager and passes each change up the
 * chain of shared groups. Every call recurses through SharedPlacerGroup, so a shared group's lists
 * hold its own entries and those of all groups chained to it. Budget and LastTs are read from the
 * manager model and not kept here.
 */
namespace Murvel.Model.Places;

/// <summary>What one placer manager has alive in a location. All that it counts, its shared group counts too.</summary>
public sealed class LocationLivePlacerGroup(PlacerManagerModel placerManager, LocationLivePlacerGroup? sharedPlacerGroup)
{
    private readonly List<LocationObjectModel> _locationObjects = [];

    public PlacerManagerDescription PlacerManagerDescription => placerManager.Description;

    public LocationLivePlacerGroup? SharedPlacerGroup { get; } = sharedPlacerGroup;

    public int Budget => placerManager.Budget;

    public double LastTs => placerManager.LastTs;

    public List<LocationLivePlacerInstance> PlacerInstances { get; } = [];

    public IReadOnlyList<LocationObjectModel> LocationObjects => _locationObjects;

    public LandmarkObjectMap LandmarkObjects { get; } = [];

    /// <summary>
    /// A compound manager is measured by the entries of its landmark map, not by its single
    /// objects.
    /// </summary>
    public int GetCurrentActive() => PlacerManagerDescription.Compound ? LandmarkObjects.Count : _locationObjects.Count;

    public void ActualizeBudgets()
    {
        SharedPlacerGroup?.ActualizeBudgets();
        placerManager.ActualizeBudget();
    }

    /// <returns>The group's own budget before the take.</returns>
    public int TakeBudget()
    {
        SharedPlacerGroup?.TakeBudget();
        return placerManager.TakeBudget();
    }

    public void Register(LocationLivePlacerInstance instance)
    {
        PlacerInstances.Add(instance);
        SharedPlacerGroup?.Register(instance);
    }

    public void Register(LocationObjectModel item)
    {
        _locationObjects.Add(item);
        SharedPlacerGroup?.Register(item);
    }

    /// <summary>
    /// Undoes Register in reverse order, the shared group first.
    /// </summary>
    public void Unregister(LocationObjectModel item)
    {
        SharedPlacerGroup?.Unregister(item);
        _locationObjects.Remove(item);
    }

    public void RegisterLandmarkPair(LocationLandmarkModel landmark, LocationObjectModel item)
    {
        LandmarkObjects.Register(landmark, item);
        SharedPlacerGroup?.RegisterLandmarkPair(landmark, item);
    }

    public void UnregisterLandmarkPair(LocationLandmarkModel landmark, LocationObjectModel item)
    {
        SharedPlacerGroup?.UnregisterLandmarkPair(landmark, item);
        LandmarkObjects.Unregister(landmark, item);
    }
}
