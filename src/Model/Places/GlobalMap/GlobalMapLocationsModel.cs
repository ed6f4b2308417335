using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Places;

/// <summary>The loaded locations, at most one for each level of a map location, kept in step with their saved records.</summary>
public sealed class GlobalMapLocationsModel(Dictionary<string, GlobalMapLocationData> data, World world)
{
    private readonly OrderedDictionary<string, OrderedDictionary<string, LocationModel>> _locations = [];

    public LocationModel? Get(string mapLocationId, string locationId) =>
        _locations.GetValueOrDefault(mapLocationId)?.GetValueOrDefault(locationId);

    public List<LocationModel> Get(string mapLocationId) => _locations.TryGetValue(mapLocationId, out var levels) ? [.. levels.Values] : [];

    public IEnumerable<LocationModel> GetLocations() => _locations.Values.SelectMany(levels => levels.Values);

    public bool IsPresent(string mapLocationId) => _locations.ContainsKey(mapLocationId);

    /// <summary>Allocates nothing: the planner of work asks at every turn.</summary>
    public LocationModel? FindLocation(LocationHistoryDescription history)
    {
        foreach (var (_, levels) in _locations)
        {
            if (levels.TryGetValue(history.Id, out var location))
                return location;
        }

        return null;
    }

    public void LoadLocation(string mapLocationId, string locationId) => Add(mapLocationId, locationId).PlaceToWorld();

    /// <param name="seed">0 lets the location draw one.</param>
    /// <param name="customRequirements">These count as holding, in place of the description's own being checked.</param>
    public LocationModel GenerateLocation(
        string mapLocationId, LocationDescription description, int seed, IEnumerable<string>? customRequirements)
    {
        var generated = new LocationGeneratedData { Version = description.LocationVersion, Seed = seed };
        if (customRequirements is null)
            description.CheckPreloadRequirements(world, generated.CachedRequirementsForGeneration);
        else
            generated.CachedRequirementsForGeneration = customRequirements.ToDictionary(id => id, _ => true);

        RecordOf(mapLocationId, description.Id).LocationGeneratedData = generated;
        try
        {
            var location = Add(mapLocationId, description.Id);
            location.Init();
            location.PlaceToWorld();
            return location;
        }
        catch
        {
            // If it were kept, the seed that failed would be saved, and would fail at every later entry.
            Remove(mapLocationId, description.Id);
            throw;
        }
    }

    /// <summary>The record keeps its buildings.</summary>
    public void Remove(string mapLocationId, string locationId)
    {
        if (_locations.TryGetValue(mapLocationId, out var levels) && levels.Remove(locationId) && levels.Count == 0)
            _locations.Remove(mapLocationId);
        RecordOf(mapLocationId, locationId).LocationGeneratedData = null;
    }

    private LocationModel Add(string mapLocationId, string locationId)
    {
        var location = new LocationModel(locationId, mapLocationId, RecordOf(mapLocationId, locationId), world);
        return _locations.GetOrCreate(mapLocationId)[locationId] = location;
    }

    private LocationData RecordOf(string mapLocationId, string locationId) =>
        data.GetOrCreate(mapLocationId).Locations.GetOrCreate(locationId);
}
