using Murvel.Client.Interface;
using Murvel.Client.Places;

namespace Murvel.Client.Core;

/// <summary>Loads the player's location, behind a loading screen, whenever the map says that it has changed.</summary>
public sealed class NavigationMapManager : IGamePart
{
    private GameManager? _manager;

    public void Init(GameManager manager)
    {
        _manager = manager;
        manager.Player!.NavigationMap.OnLocationChanged += ActualizeScene;
        manager.GameSceneManager.OnLoadScene += HandleLoadScene;
    }

    public void Dispose()
    {
        _manager?.Player?.NavigationMap.OnLocationChanged -= ActualizeScene;
        _manager?.GameSceneManager.OnLoadScene -= HandleLoadScene;
        _manager = null;
    }

    /// <summary>Loads the location in which the player is, or the world map.</summary>
    public void LoadScene(bool isGlobalMap)
    {
        if (_manager is not { World: { } world } manager)
            return;

        if (!manager.InitialLoadingScreen.IsShow)
            manager.LocationScreen.Show(LocationScreenFacts.Of(world, manager.DayNightTimeManager, isEntering: manager.SceneController is GlobalMapController));
        if (isGlobalMap)
            manager.GameSceneManager.LoadGlobalMap();
        else
            manager.GameSceneManager.LoadBattle();
    }

    /// <summary>A player who was on the world map, maybe in the middle of a road, goes on there.</summary>
    private void ActualizeScene() => LoadScene(
        isGlobalMap: _manager is { Settings.Development.WorldMap: true, World.GlobalMapMovement.IsInsideLocation: false });

    private void HandleLoadScene()
    {
        if (_manager is not { World: { } world } manager || manager.GameSceneManager.IsLevelLoading())
            return;

        world.GlobalMap.CleanupLocationsOnUnload();
        manager.InitialLoadingScreen.Hide();
        manager.LocationScreen.Hide();
    }
}
