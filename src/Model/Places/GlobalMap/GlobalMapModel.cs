using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Places;

/// <summary>The world's registry of locations: it loads the kept ones, generates others when they are asked for, and frees them.</summary>
public sealed partial class GlobalMapModel
{
    private readonly Dictionary<string, GlobalMapLocationData> _data;
    private readonly World _world;
    private readonly GlobalMapLocationsModel _locations;

    public GlobalMapModel(Dictionary<string, GlobalMapLocationData> data, World world)
    {
        _data = data;
        _world = world;
        _locations = new GlobalMapLocationsModel(data, world);
    }

    /// <summary>The location whose scene runs.</summary>
    public LocationModel? Current { get; private set; }

    private GlobalMapMovement Movement => _world.GlobalMapMovement;

    /// <summary>Loads the saved locations and drops what the design no longer has. What is loaded may already ask the map.</summary>
    public void Load()
    {
        foreach (var (mapLocationId, saved) in _data.ToList())
        {
            if (_world.References.GlobalMapLocations.ContainsKey(mapLocationId))
                LoadLevels(mapLocationId, saved.Locations);
            else
                saved.Locations.Clear();

            if (saved.Locations.Count == 0)
                _data.Remove(mapLocationId);
        }

        foreach (var mapEvent in Movement.Events.Events)
        {
            if (mapEvent is { IsValid: false, LocationDescription: { } ended })
                RemoveGlobalMapLocation(ended.Id);
        }
    }

    /// <param name="customSeed">For a new location; 0 lets it draw one.</param>
    /// <param name="customRequirements">For a new location: these count as holding, and no other.</param>
    public LocationModel ReloadOrGenerateLocation(
        string mapLocationId, int level, int customSeed = 0, IEnumerable<string>? customRequirements = null)
    {
        if (GetLocation(mapLocationId, level) is not { } location)
            return _locations.GenerateLocation(mapLocationId, LatestOf(HistoryOf(mapLocationId, level)), customSeed, customRequirements);

        location.ResourceObjects.ClearExpired();
        location.Characters.ClearExpired();
        if (location.Description.RemoveDeadCharacters)
            location.Characters.ClearDeadCharacters();
        if (location.Description.RemoveLeavingCharacters)
            location.Characters.ClearLeavingCharacters();
        if (location.Description.IsNewFormat)
            location.NewGenerationLoad();
        location.Live?.ClearExpired();
        location.Landmarks.ClearInvalidLandmarks();
        return location;
    }

    /// <summary>The scene of a location has started, or with null, has ended.</summary>
    public void SetAsCurrent(LocationModel? location)
    {
        var isEnter = location is not null && location != Current;
        var isLeave = Current is not null && location != Current;
        if (isLeave)
            Movement.LeaveCurrentLocation();
        GameLog.Info($"LocationManager: location:\"{location?.Id}\" isEnterLocation:{isEnter} isLeaveLocation:{isLeave}");
        Current = location;
        if (location is null || !isEnter)
            return;

        Movement.EnterCurrentLocation();
        Movement.GlobalMapDescription.CommonEnterLocationReward?.Award(location, _world);
    }

    /// <summary>Changes the current location without anyone leaving or entering it.</summary>
    public void SetBattleCurrent(LocationModel? location) => Current = location;

    /// <summary>Drops the location that the player is about to enter if its time to be generated anew has come.</summary>
    /// <exception cref="NotSupportedException">There is no location to enter.</exception>
    public void PreprocessLocationToEnter(
        GlobalMapLocationDescription? current, int currentLevel, GlobalMapLocationDescription? next, int nextLevel)
    {
        if (current is null)
            return;
        if (next is null)
        {
            throw new NotSupportedException(
                "jump to global map or void is not supported now. If you see this, brackmor code somewhere is here and should be avoided or "
                + "refactored from legacy");
        }

        if (current == next && currentLevel == nextLevel)
            return;
        if (GetLocation(next.Id, nextLevel) is not { } location || !location.CheckSerializableReset())
            return;

        GameLog.Info(
            $"LocationManager: location:\"{next.Id}\" serializable reset due cooldown {location.Description.SerializableResetCooldown}");
        RemoveLocation(next.Id, location.Id);
    }

    /// <summary>The location will be generated anew when it is next asked for; its buildings stay.</summary>
    public void RemoveLocation(string mapLocationId, string locationId)
    {
        if (_locations.Get(mapLocationId, locationId) is null)
            return;

        _world.QuestSystem.ResetLocationLock(mapLocationId);
        _locations.Remove(mapLocationId, locationId);
    }

    /// <inheritdoc cref="RemoveLocation(string, string)"/>
    public void RemoveLocation(string mapLocationId, int level) => RemoveLocation(mapLocationId, HistoryOf(mapLocationId, level).Id);

    public void RemoveGlobalMapLocation(string mapLocationId)
    {
        foreach (var location in _locations.Get(mapLocationId))
            RemoveLocation(mapLocationId, location.Id);
    }

    /// <summary>Removes the levels that aren't kept, unless the wagon stands there.</summary>
    public void TryFreeLocation(string mapLocationId)
    {
        if (_world.Player.Wagon.GlobalMapLocationId == mapLocationId)
            return;

        foreach (var location in _locations.Get(mapLocationId).Where(location => !location.Description.Serializable))
            RemoveLocation(mapLocationId, location.Id);
    }

    /// <summary>Frees the map location that the player came from.</summary>
    public void CleanupLocationsOnUnload()
    {
        if (Movement.LastGlobalMapLocationDescription != Movement.GlobalMapLocationDescription)
            TryFreeLocation(Movement.LastGlobalMapLocationDescription.Id);
    }

    private void LoadLevels(string mapLocationId, Dictionary<string, LocationData> levels)
    {
        foreach (var (locationId, saved) in levels.ToList())
        {
            if (!_world.References.LocationsHistories.TryGetValue(locationId, out var history))
                levels.Remove(locationId);
            else if (saved.LocationGeneratedData is { } generated && history.Locations.ContainsKey(generated.Version))
                _locations.LoadLocation(mapLocationId, locationId);
            else
                saved.LocationGeneratedData = null;
        }
    }
}
