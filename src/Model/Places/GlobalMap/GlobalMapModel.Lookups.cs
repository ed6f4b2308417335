/*
 * Finds loaded locations and the descriptions behind them. Lookups of a location give null when it
 * isn't loaded, while lookups of a description fall back to the latest version, so a loaded
 * location keeps the version it was generated from. Levels are turned into location ids by
 * HistoryOf. Home uses one id both as map location and as location.
 */
namespace Murvel.Model.Places;

public sealed partial class GlobalMapModel
{
    /// <summary>Null until home has been generated.</summary>
    public LocationModel? GetHomeLocation() => _locations.Get(Movement.HomeLocationId, Movement.HomeLocationId);

    public LocationModel? GetLocation(string mapLocationId, int level) => _locations.Get(mapLocationId, HistoryOf(mapLocationId, level).Id);

    public IEnumerable<LocationModel> GetLocations() => _locations.GetLocations();

    /// <summary>An empty id matches all.</summary>
    public IEnumerable<LocationModel> GetLocations(string? mapLocationId, string? locationId) => GetLocations().Where(location =>
        (string.IsNullOrEmpty(mapLocationId) || location.GlobalMapLocationId == mapLocationId)
        && (string.IsNullOrEmpty(locationId) || location.Id == locationId));

    /// <summary>
    /// Trying Current first spares the search, and also makes it win if the same location is loaded
    /// under another map location.
    /// </summary>
    public LocationModel? FindLocation(LocationHistoryDescription history) =>
        Current?.Id == history.Id ? Current : _locations.FindLocation(history);

    /// <summary>
    /// One loaded level is enough.
    /// </summary>
    public bool IsLocationPresent(string mapLocationId) => _locations.IsPresent(mapLocationId);

    /// <summary>
    /// False also when the location isn't loaded, so it doesn't prove that the requirement failed.
    /// </summary>
    public bool CheckLocationGenContext(string mapLocationId, int level, string requirementId) =>
        GetLocation(mapLocationId, level)?.CheckGenContext(requirementId) ?? false;

    /// <summary>That of the loaded location, else the one from which it would be generated.</summary>
    public LocationDescription GetCurrentVersionLocationDescription(string mapLocationId, string locationId) =>
        _locations.Get(mapLocationId, locationId)?.Description ?? LatestOf(_world.References.LocationsHistories[locationId]);

    /// <inheritdoc cref="GetCurrentVersionLocationDescription"/>
    public LocationDescription GetLocationDescription(string mapLocationId, int level) =>
        GetCurrentVersionLocationDescription(mapLocationId, HistoryOf(mapLocationId, level).Id);

    /// <summary>Of the place where the player is.</summary>
    public LocationDescription GetCurrentLocationDescription() =>
        GetLocationDescription(Movement.GlobalMapLocationDescription.Id, Movement.CurrentLevel);

    /// <summary>
    /// A history without a version can't be generated, so this throws and spares callers a null
    /// check.
    /// </summary>
    private static LocationDescription LatestOf(LocationHistoryDescription history) =>
        history.LastVersionLocation ?? throw new InvalidDataException($"Location {history.Id} has no version.");

    /// <summary>
    /// The level counts from 0 and must lie within Levels; otherwise the index throws.
    /// </summary>
    private LocationHistoryDescription HistoryOf(string mapLocationId, int level) =>
        _world.References.GlobalMapLocations[mapLocationId].Levels[level];
}
