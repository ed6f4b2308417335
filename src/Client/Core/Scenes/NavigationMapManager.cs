using Murvel.Client.Interface;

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

    private void ActualizeScene()
    {
        if (_manager is not { World: { } world } manager)
            return;

        if (!manager.InitialLoadingScreen.IsShow)
            manager.LocationScreen.Show(LocationScreenFacts.Of(world, manager.DayNightTimeManager));
        manager.GameSceneManager.LoadBattle();
    }

    private void HandleLoadScene()
    {
        if (_manager is not { World: { } world } manager || manager.GameSceneManager.IsLevelLoading())
            return;

        world.GlobalMap.CleanupLocationsOnUnload();
        manager.InitialLoadingScreen.Hide();
        manager.LocationScreen.Hide();
    }
}
