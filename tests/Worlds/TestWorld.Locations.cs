using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;

namespace Murvel.Worlds;

/// <content>What the scene of a location does with its model.</content>
public sealed partial class TestWorld
{
    /// <summary>Seconds between two ticks of a live population.</summary>
    private const double LiveTickPeriod = 5;

    /// <summary>Within this many metres of the player, the cells of a live population are hot.</summary>
    private const float HeatRadius = 35;

    private double _sinceLiveTick;
    private Vector3 _heatCenter;

    /// <summary>The location in which the player is; it is entered if no scene runs yet, as after a reload.</summary>
    public LocationModel Location => World.GlobalMap.Current ?? EnterLocation();

    /// <summary>Loads or generates the location at which the player is on the map, and makes it the current one.</summary>
    /// <param name="seed">For a location that has to be generated; 0 lets it draw one.</param>
    public LocationModel EnterLocation(int seed = 0)
    {
        var movement = World.GlobalMapMovement;
        var location = World.GlobalMap.ReloadOrGenerateLocation(movement.GlobalMapLocationDescription.Id, movement.CurrentLevel, seed);
        World.GlobalMap.SetAsCurrent(location);
        Player.SpiritCaveModel.UpdateOnEnterLocation(location.Description);
        Player.VisitedLocations.SetLocationVisited(location.Id, Clock.Now);
        if (location.Live is { Description.ActivateHeatMap: true } live)
            live.HeatUpOnLocationEnter();
        return location;
    }

    /// <summary>Ends the scene.</summary>
    public void LeaveLocation()
    {
        foreach (var layer in LiveLayers())
            layer.SetHeatActivity(false);
        World.GlobalMap.SetAsCurrent(null);
    }

    /// <summary>Takes a route, such as "home_to_field", from anywhere and whether it is open or not.</summary>
    public LocationModel Travel(string routeId, int seed = 0)
    {
        var wasInBattle = _worldInBattle == World;
        if (wasInBattle)
            StopBattle();
        Player.NavigationMap.ChangeLocation(References.NavigationMapRoutes[routeId]);
        LeaveLocation();
        World.GlobalMap.CleanupLocationsOnUnload();
        var location = EnterLocation(seed);
        if (wasInBattle)
            StartBattle();
        return location;
    }

    /// <summary>Heats the live cells around a point, as when the player comes there. Those further off cool at the next tick.</summary>
    public void HeatAround(Vector3 position)
    {
        _heatCenter = position;
        foreach (var cell in Location.Live?.LiveCells.LiveCellList.Where(IsNearPlayer) ?? [])
            Location.Live?.HeatUpLiveCell(cell);
    }

    /// <summary>Heats every live cell, as when the player walks all over the location.</summary>
    public void Explore()
    {
        foreach (var cell in Location.Live?.LiveCells.LiveCellList ?? [])
            Location.Live?.HeatUpLiveCell(cell);
    }

    private bool IsNearPlayer(LocationLiveCellModel cell) => cell.Position.IsInRangeXZ(_heatCenter, HeatRadius);

    private IEnumerable<LocationLiveCellLayerModel> LiveLayers() =>
        World.GlobalMap.Current?.Live?.LiveCells.LiveCellList.SelectMany(cell => cell.LayerList) ?? [];

    private void TickLocation(double dt)
    {
        if (World.GlobalMap.Current is not { } location)
            return;

        World.GlobalMapMovement.Update();
        location.Weather.UpdateCurrentWeather();
        for (_sinceLiveTick += dt; _sinceLiveTick > LiveTickPeriod - 1e-9; _sinceLiveTick -= LiveTickPeriod)
            TickLive(location);
    }

    private void TickLive(LocationModel location)
    {
        location.Live?.PlacerGroups.ActualizeBudgets();
        foreach (var layer in LiveLayers().Where(layer => layer.IsLifeExists))
        {
            if (!IsNearPlayer(layer.LiveCell))
                LocationLive.HeatDownLiveCellLayer(layer);
            LocationLive.UpdateLifeOnLiveCellLayer(layer, LiveTickPeriod);
        }

        foreach (var landmark in location.Landmarks.LandmarkList)
            landmark.Tick();
    }
}
