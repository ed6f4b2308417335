/*
 * Builds the scene of the world map in a fixed order and sets it going. Init prepares the
 * manager's engine and starts the coroutine Build, which waits for the ground, then starts the
 * view, the places and the services, and reports through OnInited. The pause lock taken in Init is
 * held until AfterLoadingScreenVanishes, which also switches on what the player needs for playing.
 * EndSimulation silences the sound and takes the scene's hold off the engine.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Company;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <content>The order in which the scene is built, and what its time drives.</content>
public sealed partial class GlobalMapController
{
    /// <summary>Returns once the ground has begun to grow; the rest takes some frames.</summary>
    public void Init(GameManager manager)
    {
        // Checked before anything is set, so a refused Init leaves nothing to undo.
        if (!manager.Settings.Development.WorldMap)
            throw new NotSupportedException("bk gm is not supported");

        _manager = manager;
        _modelView = new CharacterModelView(manager.RunningPlayer.Character);
        _modelView.UpdateBodypartList();
        ChatManager = new ChatManager(manager, location: null);
        // Off until Build has finished its steps, so the camera doesn't show a half-built map.
        GlobalMapUiController.MapCamera.Enabled = false;
        // Taken before the engine is enabled, so there is no moment in which it is enabled without
        // the lock.
        manager.Engine!.AddPauseLock(_loadingPauseObject);
        manager.Engine.OnEngineBasedUpdate += EngineBasedUpdate;
        manager.Engine.SetEnabled(true);
        Run(Build());
    }

    private IEnumerator Build()
    {
        yield return Container.Ground.Build(_manager!);
        StartView();
        StartPlaces();
        StartServices();
        GlobalMapUiController.MapCamera.Enabled = true;
        OnInited?.Invoke();
        // Subscribed last, because the handler uses what the steps above have set up.
        _manager!.GameSceneManager.OnCurrentSceneLoadComplete += AfterLoadingScreenVanishes;
    }

    private void StartView()
    {
        var manager = _manager!;
        SunLightController.Init(manager, GlobalMapUiController.MapCamera, LightingSettings.Data);
        Container.GraphicsController.Init(manager);
        Container.FogController.Init(World);
        Container.FogOfWar.Init();
        manager.SoundManager.SetListener(AudioListener);
        Container.GlobalMapSoundtrackController.Init(manager, Movement);
    }

    private void StartPlaces()
    {
        var (manager, ui) = (_manager!, GlobalMapUiController.Container);
        // Made before the UI's Init, which is handed this object and so finds the points
        // controller already set. Attach waits until after it, since the controllers made there
        // work with the UI.
        GlobalMapPointsController = new GlobalMapPointsController(manager, GlobalMapUiController, Container);
        GlobalMapUiController.Init(manager, this);
        GlobalMapPointsController.Attach();
        Container.GlobalMapPlayer.Init(manager, ui.MapCameraDrag, ui.MapCamera, Container.RoadController);
        Container.GlobalMapPlayer.Attach();
        ui.LocationSelectionController.Attach();
        LayClanRoad(Container.ClanRoadActive, isTrodden: true);
        LayClanRoad(Container.ClanRoadInactive, isTrodden: false);
    }

    /// <summary>
    /// The trodden state is passed on as isRun, so the active road shows the run line and the
    /// inactive one the walk line.
    /// </summary>
    private void LayClanRoad(RoadController? road, bool isTrodden)
    {
        // Without a known clan place no road is laid. The home place, by contrast, has to be in
        // the design data, or the indexer throws.
        if (World.References.GlobalMapLocations.TryGetValue(Movement.ClanLocationId, out var grounds))
            road?.Generate(PointOf(World.References.GlobalMapLocations[Movement.HomeLocationId]), PointOf(grounds), 1, isTrodden, _manager!.PathfindingManager);

        Vector3 PointOf(GlobalMapLocationDescription place) => Movement.DistanceCalculator.GetLocationPoint(place).Position;
    }

    private void StartServices()
    {
        var manager = _manager!;
        _webShopDelivery = new ShopV2WebShopDelivery(manager);
        _scenariosController = new ScenariosController(manager, Owner, isGlobalMap: true);
        _scenariosController.Init();
        Listen(Movement, nameof(Movement.MoveStarted), OnMoveStarted);
        Listen(manager.ClanManager, nameof(IClanManager.OnAuth), SendClanLocationUpdate);
        Listen(World.Player.Clan, nameof(ClanPlayerModel.OnStateChange), SetClanRoadActive);
        // Both are called once by hand, as the subscriptions above report only what happens later.
        SetClanRoadActive();
        SendClanLocationUpdate();
    }

    private void AfterLoadingScreenVanishes()
    {
        var manager = _manager!;
        manager.Engine!.ReleasePauseLock(_loadingPauseObject);
        manager.BehaviorDesignerManager.SetRuntimeMode(true);
        manager.GamepadManager.IsEnabled = true;
        manager.ReportPlayable();
        _webShopDelivery?.AfterLoadingScreenVanishes();
        GlobalMapUiController.AfterLoadingScreenVanishes();
        Container.VipOfferController.Init(manager, GlobalMapUiController.Container.GlobalMapNotificationController);
        manager.Parts.ForEach(static part => part.AfterLoadingScreenVanishes());
        ShopV2FboHelper.TryShowFboDialogOnLoadGlobalMap(manager);
    }

    /// <summary>
    /// The engine's updates drive the movement on the map; the step length isn't passed on.
    /// </summary>
    private void EngineBasedUpdate(double dt) => Movement.Update();

    private void EndSimulation(GameManager manager)
    {
        manager.SoundManager.StopAllSound();
        manager.SoundManager.SetListener(null);
        manager.BehaviorDesignerManager.SetRuntimeMode(false);
        manager.Engine!.SetEnabled(false);
        // Otherwise the engine would go on calling Movement.Update and keep this controller alive.
        manager.Engine.OnEngineBasedUpdate -= EngineBasedUpdate;
        // If the scene ends before the loading screen has vanished, this is what gives the lock
        // back.
        manager.Engine.ReleasePauseLock(_loadingPauseObject);
    }
}
