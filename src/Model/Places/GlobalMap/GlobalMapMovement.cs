/*
 * Holds the player's position in two forms: descriptions for the running game, and ids and levels
 * in GlobalMapData for the save. ChangeLocation and SetEntrance write both forms together. The
 * constructor repairs a saved position that the design doesn't know and builds the event, speed,
 * distance and road models that the travel methods share. Init must follow once the player exists,
 * since the free running level is generated for that player; Update then drives the road, the
 * events and the clan timer. GlobalMapModel calls LeaveCurrentLocation and EnterCurrentLocation as
 * locations change.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Places;

/// <summary>Where the player is on the map: the map location and its level, the one before, and the entrance for the next scene.</summary>
public sealed partial class GlobalMapMovement
{
    public const string TutorialLocationId = "Town";
    public const int TutorialLocationLevel = 1;

    private readonly GlobalMapData _data;
    private readonly World _world;

    public GlobalMapMovement(GlobalMapData data, World world)
    {
        _data = data;
        _world = world;
        var references = world.References;
        var places = references.GlobalMapLocations;
        HomeLocationId = references.NavigationMap.HomeLocationId;
        GlobalMapDescription = references.GlobalMapCommon;
        ClanLocationId = places.Values.FirstOrDefault(HasClanBase)?.Id ?? "";

        // An unknown or missing saved place sends the player home at level 0, so home itself must
        // be in the design.
        if (!places.TryGetValue(data.GlobalMapLocationId ?? "", out var current))
            (current, data.CurrentLevel) = (places[HomeLocationId], 0);
        // With 2 levels, 0 and 1 are valid and a saved 2 becomes 0. LocationTier relies on this
        // range.
        if (data.CurrentLevel < 0 || data.CurrentLevel >= current.Levels.Count)
            data.CurrentLevel = 0;
        GlobalMapLocationDescription = current;
        // Falls back to the current place, so the last place is set from the start and may equal
        // the current one.
        LastGlobalMapLocationDescription = places.GetValueOrDefault(data.LastGlobalMapLocationId ?? "") ?? current;
        // Writes the repaired ids back to the save data.
        SaveLocations();
        Entrance = references.NavigationMapEntrances.GetValueOrDefault(data.SpawnPoint ?? "");

        // The order follows the dependencies: the distances need the events, which can give a
        // place another point, and the road needs both calculators.
        Events = new GlobalMapEventsModel(data.Events, world);
        SpeedCalculator = new GlobalMapMovementSpeedCalculator(GlobalMapDescription, world);
        DistanceCalculator = new GlobalMapDistanceCalculator(references.GlobalMapDistances, references.GlobalMapPoints, Events);
        RoadModel = new GlobalMapRoadModel(data.Road, SpeedCalculator, DistanceCalculator, world);
        RoadModel.OnArrived += Events.OnArrived;
    }

    /// <summary>The player has been revived at home.</summary>
    public event Action? ReturnedHome;

    public string HomeLocationId { get; }

    /// <summary>Empty if the design has no clan base.</summary>
    public string ClanLocationId { get; }

    public GlobalMapCommonDescription GlobalMapDescription { get; }

    public GlobalMapEventsModel Events { get; }

    public GlobalMapMovementSpeedCalculator SpeedCalculator { get; }

    public GlobalMapDistanceCalculator DistanceCalculator { get; }

    public GlobalMapRoadModel RoadModel { get; }

    /// <summary>On a road, this is the destination.</summary>
    public GlobalMapLocationDescription GlobalMapLocationDescription { get; private set; }

    public GlobalMapLocationDescription LastGlobalMapLocationDescription { get; private set; }

    /// <summary>Where the next scene puts the player.</summary>
    public NavigationMapEntranceDescription? Entrance { get; private set; }

    public int CurrentLevel => _data.CurrentLevel;

    public bool IsInsideLocation
    {
        get => _data.IsInsideLocation;
        set => _data.IsInsideLocation = value;
    }

    public bool IsFirstLocationEnter => _data.IsFirstLocationEnter;

    /// <summary>How far the player has zoomed the map.</summary>
    public float ZoomDiff
    {
        get => _data.ZoomDiff;
        set => _data.ZoomDiff = value;
    }

    /// <summary>
    /// Null when the level has no LastVersionLocation. CurrentLevel must be a valid index into this
    /// place's Levels, so whoever changes the place has to set the level too.
    /// </summary>
    public string? LocationTier => GlobalMapLocationDescription.Levels[CurrentLevel].LastVersionLocation?.LocationTier;

    public bool IsNearHomeLocation => IsNear(HomeLocationId);

    public bool IsInsideHomeLocation => IsInsideLocation && IsNearHomeLocation;

    /// <summary>At home or on the way there.</summary>
    public bool IsOnHomeLocation => _data.GlobalMapLocationId == HomeLocationId;

    public bool IsMovingToHomeLocation => IsOnHomeLocation && RoadModel.IsMoving();

    /// <summary>
    /// Reads the saved id, as IsOnHomeLocation does, so SetGlobalMapLocationId affects both at
    /// once, whereas IsNear looks at the description in use.
    /// </summary>
    public bool IsInsideTutorialLocation => _data is { GlobalMapLocationId: TutorialLocationId, CurrentLevel: TutorialLocationLevel };

    public bool IsNear(string mapLocationId) => GlobalMapLocationDescription.Id == mapLocationId && !RoadModel.IsMoving();

    /// <summary>Once, when the world and its player exist.</summary>
    public void Init()
    {
        _freeRunningUntilLevel = (int)GlobalMapDescription.FreeRunningUntilLevel.Generate(_world.Player, _world);
        Update();
    }

    /// <summary>
    /// Without the tutorial, the entrance stays as the constructor read it from the save.
    /// </summary>
    public void InitNewPlayer()
    {
        IsInsideLocation = true;
        if (_world.Providers.Tutorial.CheckTutorialEnabled(checkInitialForPlatform: true))
            SetEntrance(_world.References.NavigationMap.TutorialSpawnRoute.Entrance);
    }

    public void Update()
    {
        RoadModel.Update();
        Events.Update();
        _world.Player.ClanPvP.UpdateTimer();
    }

    /// <summary>
    /// Runs while GlobalMapModel.Current is still the location being left; EnterCurrentLocation
    /// runs after Current has changed.
    /// </summary>
    public void LeaveCurrentLocation()
    {
        _data.IsFirstLocationEnter = IsInsideLocation = false;
        Events.RecalculateEventTimers();
    }

    public void EnterCurrentLocation()
    {
        IsInsideLocation = true;
        Events.HandleEnterLocation(GlobalMapLocationDescription);
    }

    /// <summary>Goes to a place at once. An event stands still while the player is at its place.</summary>
    public void SetLocation(GlobalMapLocationDescription location, int levelIndex, NavigationMapEntranceDescription? entrance)
    {
        // Both event calls must come before ChangeLocation, because the place being left is read
        // from GlobalMapLocationDescription.
        if (Events.FindEventAt(GlobalMapLocationDescription.Id) is { IsPaused: true })
            Events.ResumeEvent(GlobalMapLocationDescription);
        Events.PauseEvents(_world.TsNow.Now, location.Id);

        ChangeLocation(location);
        // The old level must be kept before the new one overwrites it: going from level 2 to 0,
        // PrevLevel becomes 2. The new index isn't checked here, so it has to be valid for the new
        // place.
        SetCurrentLevelAsPrev();
        _data.CurrentLevel = levelIndex;
        SetEntrance(entrance);
        GlobalMapDescription.CommonStartWalkPlayerReward?.Award(_world.Player, _world);
    }

    public void SetLocationToHomeFromReviveCharacter()
    {
        GoToFirstLevelOf(_world.References.GlobalMapLocations[HomeLocationId]);
        RoadModel.ClearRoadParts();
        IsInsideLocation = true;
        SetEntrance(_world.References.NavigationMap.DeathSpawnRoute.Entrance);
        // GoToFirstLevelOf has made the place that the player was taken from the last one. Its
        // event resumes here, and its levels that aren't kept are freed only after the
        // ReturnedHome handlers have run.
        Events.ResumeEvent(LastGlobalMapLocationDescription);
        ReturnedHome?.Invoke();
        _world.GlobalMap.TryFreeLocation(LastGlobalMapLocationDescription.Id);
    }

    /// <summary>
    /// The old place must be stored before it is overwritten, and saving comes last so that the ids
    /// match. Levels, road and entrance are left alone: the callers see to those.
    /// </summary>
    public void ChangeLocation(GlobalMapLocationDescription destination)
    {
        LastGlobalMapLocationDescription = GlobalMapLocationDescription;
        GlobalMapLocationDescription = destination;
        SaveLocations();
    }

    /// <summary>Changes only what is saved: it counts from the next load.</summary>
    public void SetGlobalMapLocationId(string id) => _data.GlobalMapLocationId = id;

    public void SetCurrentLevelAsPrev() => _data.PrevLevel = _data.CurrentLevel;

    public void ResetCurrentLevel() => _data.CurrentLevel = 0;

    /// <summary>
    /// Keeps the running value and the saved id in step; the constructor looks the entrance up by
    /// that id on the next load. Null is saved as an empty id.
    /// </summary>
    public void SetEntrance(NavigationMapEntranceDescription? entrance)
    {
        Entrance = entrance;
        _data.SpawnPoint = entrance?.Id ?? "";
    }

    public void SetLoadGameEntranceId() => SetEntrance(_world.References.NavigationMap.LoadGameSpawnRoute.Entrance);

    public void SetCustomEntranceId(NavigationMapEntranceDescription entrance) => SetEntrance(entrance);

    /// <summary>
    /// Looks through the versions of each level, so a base in a single version is enough. The
    /// constructor takes the first such place.
    /// </summary>
    private static bool HasClanBase(GlobalMapLocationDescription place) =>
        place.Levels.SelectMany(level => level.Locations.Values).Any(location => location.IsClanBase);

    /// <summary>
    /// Forgets the earlier level too, unlike SetLocation, which keeps it in PrevLevel.
    /// </summary>
    private void GoToFirstLevelOf(GlobalMapLocationDescription destination)
    {
        ChangeLocation(destination);
        _data.PrevLevel = _data.CurrentLevel = 0;
    }

    private void SaveLocations()
    {
        _data.GlobalMapLocationId = GlobalMapLocationDescription.Id;
        _data.LastGlobalMapLocationId = LastGlobalMapLocationDescription.Id;
    }
}
