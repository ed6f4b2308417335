/*
 * Builds the map's location markers, teleport views, landmark icons and home building icons, and
 * keeps them placed over the map. Init must run first: it stores the manager that Map reads and
 * creates the markers and route views, which are then reused, while OnShow refills landmarks and
 * home buildings. Positions are kept in map units; in OnLateUpdate, UpdatePositions converts them
 * through NavigationMapTouch, so panning and zooming need no other notice. UpdateSelection copies
 * the map model's selection into the views, and SelectNearestRoute picks the view where key
 * navigation starts.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>All that marks a place on the map. It follows the map as that moves, and keeps its size as that zooms.</summary>
public sealed class NavigationMapMarkers : ControllerBase
{
    /// <summary>Units of the map between a location's middle and its name.</summary>
    private const float NameHeight = 280;

    /// <summary>Units of the map between a location's middle and those of its entrances whose places aren't known.</summary>
    private const float EntranceRing = 330;

    /// <summary>Metres between two buildings whose icons both have room.</summary>
    private const float BuildingSpacing = 16;

    private readonly List<NavigationMapLocationMarker> _locations = [];
    private readonly List<NavigationMapLocationClickableRouteView> _routes = [];

    [Authored] private SceneObject _markersRoot;
    [Authored] private SceneObject _routesRoot;
    [Authored] private SceneObject _landmarksRoot;
    [Authored] private NavigationMapLocationMarker _markerPrefab;
    [Authored] private NavigationMapLocationClickableRouteView _routePrefab;
    [Authored] private NavigationMapLocationMarkerItem _landmarkPrefab;
    [Authored] private SceneObject _homeBuildingsRoot;
    [Authored] private NavigationMapLocationMarkerItem _homeBuildingPrefab;

    /// <summary>Lies on the map itself, and grows with it.</summary>
    [Authored] private Rect _mapSelectionFog;
    [Authored] private Rect _characterMarker;
    [Authored] private SceneObject _returnButtonPanel;
    [Authored] private Rect _arrow;

    private GameManager _manager = null!;
    private NavigationMapTouch _touch = null!;
    private InstantiableUiList<NavigationMapLocationMarkerItem> _landmarks = null!;
    private InstantiableUiList<NavigationMapLocationMarkerItem> _homeBuildings = null!;
    private bool _haveKeysMoved;

    [NotAuthored] public Vector2 CharacterPosition { get; private set; }

    /// <summary>The teleport to the nexus; null if the design data has none.</summary>
    [NotAuthored] public NavigationMapRouteDescription? HomeRoute { get; private set; }

    public Vector2 HomeTeleportPosition =>
        TryToGetSelectionAnchorPosition(HomeRoute?.Location, HomeRoute, out var position) ? position : default;

    private NavigationMapModel Map => _manager.RunningPlayer.NavigationMap;

    public void Init(GameManager manager, NavigationMapTouch touch)
    {
        (_manager, _touch, _landmarks) = (manager, touch, new(_landmarkPrefab, _landmarksRoot, manager));
        _homeBuildings = new(_homeBuildingPrefab, _homeBuildingsRoot, manager);
        var references = manager.RunningWorld.References;
        HomeRoute = references.NavigationMapRoutes.Values.FirstOrDefault(route => route.Entrance == Map.Description.NexusHomeEntrance);
        // A location without coordinates gets neither a marker nor route views, so
        // TryToGetSelectionAnchorPosition returns false for its teleports.
        foreach (var location in references.GlobalMapLocations.Values.Where(static location => location.Coords is not null))
        {
            _locations.Add(_markerPrefab.Copy(_markersRoot));
            _locations[^1].Init(manager, location);
            foreach (var route in location.IncomeTeleportationRoutes)
            {
                _routes.Add(_routePrefab.Copy(_routesRoot));
                _routes[^1].Init(Map, route);
            }
        }
    }

    public void Dispose() => _locations.ForEach(static marker => marker.Dispose());

    public void OnShow()
    {
        var keys = _manager.GamepadManager.GamepadNavigation;
        ListenWhileShown(keys, nameof(keys.OnMove), (int _, int _) => { _haveKeysMoved = true; });
        var here = Map.CurrentGlobalMapLocationDescription;
        // Sets CharacterPosition now, so that SelectNearestRoute measures from the current place
        // even before the first OnLateUpdate.
        FollowCharacter();
        foreach (var marker in _locations)
            marker.OnShow(IsHidden(marker.Location));
        // Places are looked up anew at each showing, since FindPlace can give another answer once
        // the player is in the route's location.
        foreach (var view in _routes)
            view.OnShow(IsHidden(view.RouteDescription.Location), FindPlace(view.RouteDescription));
        // Landmarks come from the running battle's location, so their positions are converted by
        // the player's current location.
        _landmarks.Fill(FindLandmarks(), (item, mark) => item.Show(mark.Icon, here.ToMap(mark.Place), mark.Hint));
        ShowHomeBuildings();
    }

    public void OnHide() => _locations.ForEach(static marker => marker.OnHide());

    /// <summary>False for a place without one of its teleports.</summary>
    public bool TryToGetSelectionAnchorPosition(
        GlobalMapLocationDescription? location, NavigationMapRouteDescription? route, out Vector2 position)
    {
        var view = _routes.Find(view => view.RouteDescription == route && view.RouteDescription.Location == location);
        position = view?.MapPosition ?? default;
        return view is not null;
    }

    public void UpdateSelection()
    {
        foreach (var marker in _locations)
            marker.SetSelection(marker.Location == Map.SelectedLocation);
        foreach (var view in _routes)
            view.ShowSelection(view.RouteDescription == Map.SelectedRoute);
        _mapSelectionFog.Owner.SetActive(Map.SelectedLocation is not null);
        _mapSelectionFog.AnchoredPosition = Map.SelectedLocation?.ToMap(default) ?? default;
    }

    /// <summary>Where keys begin: where the pinned task leads, else nearby. False if the map shows no teleport.</summary>
    public bool SelectNearestRoute()
    {
        var shown = _routes.Where(static view => view.Owner.ActiveSelf).ToList();
        var isAtTeleport = Map is { TeleportationMode: true, TeleportationAction: false };

        // Nobody uses a teleport to get to where it stands.
        if (isAtTeleport && shown.Count > 1 && Map.SelectedRoute is null)
            shown.Remove(shown.MinBy(DistanceTo)!);
        // Each step runs only if the one before found nothing, as MaxBy gives null for an empty
        // sequence: the selected route, then an unlocked way to the goal, then any way to it, then
        // the nearest. In the last step false sorts before true, so at a teleport an unlocked
        // route 500 units away beats a locked one at 100; elsewhere distance alone decides.
        var nearest = shown.Find(view => view.RouteDescription == Map.SelectedRoute)
            ?? shown.Where(view => IsOpenWay(view.RouteDescription)).MaxBy(CountSteps)
            ?? shown.Where(view => LeadsToGoal(view.RouteDescription)).MaxBy(CountSteps)
            ?? shown.MinBy(view => (isAtTeleport && !Map.IsUnlocked(view.RouteDescription.Location, view.RouteDescription), DistanceTo(view)));
        if (nearest is not null)
            Stage.Ui.Select(nearest.Owner);
        return nearest is not null;

        float DistanceTo(NavigationMapLocationClickableRouteView view) => Vector2.Distance(view.MapPosition, CharacterPosition);

        bool IsOpenWay(NavigationMapRouteDescription route) =>
            LeadsToGoal(route)
            && Map.IsTeleportationUnlocked(route.Location)
            && Map.IsTeleportationUnlocked(route.Entrance);

        // The last place on the way may lie closer than those before it.
        int CountSteps(NavigationMapLocationClickableRouteView view)
        {
            // The path runs from the player's current level to the route's target. Of two routes
            // with 3 and 5 entries in their paths, MaxBy takes the one with 5, the furthest along.
            var here = Map.CurrentGlobalMapLocationDescription;
            var target = view.RouteDescription.GetTargetLocation();
            return Map.Pathfinder.FindPathGlobalCache(here, here.Levels[Map.CurrentLevel], target.Id).Path.Count;
        }
    }

    protected override void OnLateUpdate()
    {
        // Only a move by keys makes this slide the map. The flag is cleared even when the
        // selection is no route view, so an old move can't cause a slide later.
        if (_haveKeysMoved && Stage.Ui.Selected?.Get<NavigationMapLocationClickableRouteView>() is { } reached)
            _touch.Reveal(reached.MapPosition);
        _haveKeysMoved = false;
        // Must come before the visibility check and the arrow below, which read the position that
        // this gives the character's marker.
        UpdatePositions();
        _returnButtonPanel.SetActive(!_touch.VisibleArea.Contains(_characterMarker.AnchoredPosition));
        var toCharacter = _characterMarker.Position - _arrow.Position;
        // Turns the arrow counterclockwise from up: a character straight above gives 0 degrees,
        // one straight to the right Atan2(-1, 0) = -90, one to the left 90.
        _arrow.LocalEuler = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(-toCharacter.X, toCharacter.Y)));
    }

    /// <summary>Puts all markers to where the map has moved.</summary>
    private void UpdatePositions()
    {
        foreach (var view in _routes)
            Place(view, view.MapPosition);
        foreach (var item in _landmarks)
            Place(item, item.MapPosition);
        foreach (var item in _homeBuildings)
            Place(item, item.MapPosition);
        // The name's height is added before the conversion, so its distance from the middle
        // shrinks with the zoom: 280 units become 140 at zoom 0.5.
        foreach (var marker in _locations)
            Place(marker, marker.Location.ToMap(default) + Vector2.UnitY * NameHeight);

        // CharacterPosition has to be refreshed first, or the marker would lag behind a walking
        // character.
        FollowCharacter();
        _characterMarker.AnchoredPosition = _touch.ToViewport(CharacterPosition);
    }

    /// <summary>Whether it brings the player nearer to where the pinned task is done.</summary>
    private bool LeadsToGoal(NavigationMapRouteDescription route) =>
        _manager.RunningWorld.BattlepassSystem.PinnedTask.GetTaskTrackingListeners().RouteListener?.CheckRelationTo(route) == true;

    private void FollowCharacter()
    {
        var character = _manager.RunningPlayer.Character;
        CharacterPosition = Map.CurrentGlobalMapLocationDescription.ToMap(character.Position);
        // A character whose rotation equals MinimapView.Yaw gets angle 0; with a yaw of 45 and a
        // rotation of 90 the marker turns to -45.
        _characterMarker.LocalEuler = new Vector3(0, 0, MinimapView.Yaw - character.Rotation.Y);
    }

    /// <summary>
    /// Needs a marker whose transform is a Rect, else the cast throws. It sets the position but not
    /// the scale, which is why zooming doesn't resize the marker.
    /// </summary>
    private void Place(Component marker, Vector2 mapPos) => ((Rect)marker.Transform).AnchoredPosition = _touch.ToViewport(mapPos);

    private bool IsHidden(GlobalMapLocationDescription location) =>
        Map.FogOfWar.Description.Enabled && !Map.FogOfWar.CheckLocationRevealed(location);

    /// <summary>Layouts are generated, so only the scene knows where its teleports stand; the others get a place by rule.</summary>
    private Vector2 FindPlace(NavigationMapRouteDescription route)
    {
        var location = route.Location;
        if (Map.IsCurrentlyAt(location)
            && _manager.BattleController?.LocationController.TryGetEntrance(route.Entrance, out var entrance) == true)
            return location.ToMap(entrance.Position);
        if (route.IsBuildingTeleport())
            return location.ToMap(default);

        var entrances = location.IncomeTeleportationRoutes.Where(static other => !other.IsBuildingTeleport()).ToList();
        // Spreads the entrances over a half circle in list order: three get 0, 90 and 180 degrees,
        // which puts the first 330 units left of the middle and the last 330 units right. Max
        // keeps a lone entrance from dividing 0 by 0; it gets angle 0, on the left.
        var angle = 180f * entrances.IndexOf(route) / Math.Max(1, entrances.Count - 1);
        return location.ToMap(default) - Vector2.UnitX.Rotate(angle) * EntranceRing;
    }

    /// <summary>
    /// The player's cottage, then the barge and the pins, workbenches and houses, the largest first, as far as they don't cover each
    /// other or the teleport in the middle.
    /// </summary>
    private void ShowHomeBuildings()
    {
        var world = _manager.RunningWorld;
        var home = world.References.GlobalMapLocations[world.GlobalMapMovement.HomeLocationId];
        // A home that is hidden or not found yields no buildings, so Fill below receives an empty
        // list.
        var buildings = (IsHidden(home) ? null : world.GlobalMap.GetHomeLocation())?.Buildings.Values ?? [];
        List<BuildingModel> shown = [];
        // The order decides who gets the room, because earlier buildings keep later ones out.
        // Descending sorts put true before false.
        foreach (var building in buildings
            .Where(static one => one is PersonalTentBuildingModel or WorkbenchBuildingModel or MurvelHouseBuildingModel
                or CollectionBuildingModel { Description.NotRepairable: true })
            .OrderByDescending(static one => one is PersonalTentBuildingModel)
            .ThenByDescending(static one => one is CollectionBuildingModel)
            .ThenByDescending(CountCells))
        {
            // Buildings are taken one by one, and only those taken block others. In a row at 20,
            // 30 and 40 metres from the middle, the first is shown, the second is dropped for
            // being 10 from it, and the third is shown, being 20 from the first.
            if (building.Position.Length() >= BuildingSpacing
                && shown.TrueForAll(other => Vector3.Distance(other.Position, building.Position) >= BuildingSpacing))
                shown.Add(building);
        }

        _homeBuildings.Fill(shown, (item, building) => item.Show(building.Description.View.Sprite, home.ToMap(building.Position)));

        static int CountCells(BuildingModel building)
        {
            building.GetCurrentGridSize(out var sizeX, out var sizeZ);
            return sizeX * sizeZ;
        }
    }

    private IEnumerable<(string Icon, Vector3 Place, string Hint)> FindLandmarks()
    {
        foreach (var landmark in _manager.BattleController?.Location.Landmarks.LandmarkList ?? [])
        {
            if (landmark.Description is null)
                continue;
            // Compares the squared length, so anything within 0.00001 of the origin counts as
            // unset: it is logged and gets no icon. A null or empty icon path also skips the
            // landmark, but without a warning.
            if (landmark.Position.LengthSquared() < 1e-10f)
                Stage.Log.Warning($"Landmark position is zero:{landmark.Description.Id}");
            else if (landmark.GetIconPath() is [_, ..] icon)
                yield return (icon, landmark.Position, HintAt(landmark));
        }
    }

    /// <summary>
    /// Completed is tested first, so a landmark that is both completed and discovered shows as
    /// completed.
    /// </summary>
    private static string HintAt(LocationLandmarkModel landmark) => landmark switch
    {
        { Completed: true } => "ui_map_landmark_completed",
        { Discovered: true } => "ui_map_landmark_discovered",
        _ => "ui_map_landmark_undiscovered",
    };
}
