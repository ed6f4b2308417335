using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Places;

/// <summary>The player's map: the unlocked teleports, what its window has selected, and the move along a route.</summary>
public sealed class NavigationMapModel(NavigationMapData data, World world)
{
    /// <summary>The client answers by loading the scene of the player's location.</summary>
    public event Action? OnLocationChanged;

    public event Action? OnSelectedLocationChanged;

    public event Action<GlobalMapLocationDescription>? OnTeleportUnlocked;

    public event Action<NavigationMapRouteDescription>? OnStartPlayerTeleportation;

    public event Action<NavigationMapEntranceDescription>? OnPlayerEntranceEntered;

    public NavigationMapDescription Description { get; } = world.References.NavigationMap;

    public NavigationMapFogOfWar FogOfWar { get; } = new(data.FogOfWar, world);

    public NavigationMapPathfinder Pathfinder { get; } = new(world.References);

    public GlobalMapLocationDescription? SelectedLocation { get; private set; }

    public NavigationMapRouteDescription? SelectedRoute { get; private set; }

    /// <summary>The window is open for choosing where to teleport.</summary>
    public bool TeleportationMode { get; private set; }

    /// <summary>The coming move is played as a teleport.</summary>
    public bool TeleportationAction { get; private set; }

    public GlobalMapLocationDescription CurrentGlobalMapLocationDescription => Movement.GlobalMapLocationDescription;

    public GlobalMapLocationDescription LastGlobalMapLocationDescription => Movement.LastGlobalMapLocationDescription;

    public int CurrentLevel => Movement.CurrentLevel;

    private GlobalMapMovement Movement => world.GlobalMapMovement;

    public bool IsCurrentlyAt(GlobalMapLocationDescription location) => location == CurrentGlobalMapLocationDescription;

    /// <summary>The map can't be opened underground.</summary>
    public bool NavigationMapViewEnabled() => CurrentLevel == 0;

    public void SetTeleportationMode(bool mode, bool action) => (TeleportationMode, TeleportationAction) = (mode, action);

    public void SetSelectedLocation(GlobalMapLocationDescription? location, NavigationMapRouteDescription? route)
    {
        if (route is not null ? route == SelectedRoute : location is not null && location == SelectedLocation)
            return;

        (SelectedLocation, SelectedRoute) = (location, route);
        OnSelectedLocationChanged?.Invoke();
    }

    public void SetTeleportationUnlocked(GlobalMapLocationDescription location)
    {
        if (IsUnlocked(location))
            return;

        data.UnlockedTeleportLocations.Add(location.Id);
        OnTeleportUnlocked?.Invoke(location);
    }

    public void SetTeleportationUnlocked(NavigationMapEntranceDescription entrance)
    {
        if (!IsTeleportationUnlocked(entrance))
            data.UnlockedTeleportEntrances.Add(entrance.Id);
    }

    public bool IsTeleportationUnlocked(GlobalMapLocationDescription location) => location.CanUseTeleporter && IsUnlocked(location);

    public bool IsTeleportationUnlocked(NavigationMapEntranceDescription entrance) =>
        !entrance.RequireUnlock || data.UnlockedTeleportEntrances.Contains(entrance.Id);

    public bool HasAnyTeleportationUnlocked() => data.UnlockedTeleportLocations.Count > 0;

    public bool CheckUnlockedAccessToNavigationMapTeleportation() =>
        !Description.AccessRequiresAnyUnlockedTeleportEntrance || HasAnyTeleportationUnlocked() || data.UnlockedTeleportEntrances.Count > 0;

    /// <summary>Moves the player at once. Checking the route, paying for it and giving its reward are left to the caller.</summary>
    public void ChangeLocation(NavigationMapRouteDescription route)
    {
        var entrance = route is { Entrance.IsTeleport: true, RandomEntrances: { Count: > 0 } choice }
            ? choice[world.Randoms.EngineRange(0, choice.Count)]
            : route.Entrance;
        world.GlobalMap.PreprocessLocationToEnter(CurrentGlobalMapLocationDescription, CurrentLevel, route.Location, route.Level);
        Movement.LeaveCurrentLocation();
        Movement.SetLocation(route.Location, route.Level, entrance);
        Movement.EnterCurrentLocation();
        Populate();
    }

    /// <summary>Has the scene of the player's location loaded; the start of the game ends with this.</summary>
    public void Populate() => OnLocationChanged?.Invoke();

    /// <summary>The scene plays the teleport, and changes the location if the route leads out of it.</summary>
    public void StartPlayerTeleportation(NavigationMapRouteDescription route) => OnStartPlayerTeleportation?.Invoke(route);

    public void ProcessPlayerEntranceEntered(NavigationMapEntranceDescription entrance) => OnPlayerEntranceEntered?.Invoke(entrance);

    public void SetLocationFromLocationEditor(GlobalMapLocationDescription location, int levelIndex) =>
        Movement.SetLocation(location, levelIndex, null);

    private bool IsUnlocked(GlobalMapLocationDescription location) =>
        location.TeleportUnlockedByDefault || data.UnlockedTeleportLocations.Contains(location.Id);
}
