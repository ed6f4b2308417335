namespace Murvel.Client.Battle;

/// <content>The order in which the scene is taken down.</content>
public sealed partial class BattleController
{
    public void Dispose()
    {
        if (!Inited)
            Stage.Log.Error("Battle controller is disposed when is not Inited", this);
        Inited = false;
        StopAll();
        World.SimulationExecution.ExitExecutionScope();
        Manager.DialogsManager.CloseAllDialogs();
        // Awaits BattleContextOffersController: Dispose.
        Player.Character.Digestion.ResetLocation();
        Player.Character.Temperature.ResetLocation();
        // Awaits LocationDragboxController: release the views of the drag boxes.
        DisposeLateFeatures();
        Manager.SoundManager.StopAllSound();
        Manager.SoundManager.SetListener(null);
        SetBattle(false);
        // Awaits BehaviorDesignerManager: leave unfocused mode and runtime mode.
        DetachBattleSystems();
        EndListening();
        Location.Characters.SetBattle(false);
        // Awaits GameCharacterController: dispose all views.
        DisposeLocation();
        DisposeFeatures();
        World.GlobalMap.SetAsCurrent(null);
        Manager.AssetManager.ReleaseOnSceneUnloadHandles();
        Manager.CacheManager.ReleaseHandles();
        Manager.AssetManager.CrossSceneResourcesCache.ValidateAfterDispose();
        // Awaits BehaviorDesignerManager: validate that nothing is left, and have the hot cache recalculated.
    }

    /// <summary>Stops the simulation of this scene for good.</summary>
    public void DetachBattleSystems()
    {
        EngineController?.Dispose();
        EngineController = null;
        // Awaits GameCharacterController: stop every character.
    }

    private void DisposeLateFeatures()
    {
        // Awaits CrittersManager: Dispose.

        // Awaits FootEffectsManager: Dispose.

        // Awaits WaterSplashManager: Dispose.

        // Awaits PetController: Dispose, with the IncubatorController.

        // Awaits SpriteRenderController: Dispose.

        // Awaits NetController: Dispose.

        BattleAnalytics?.Dispose();

        // Awaits ShopV2WebShopDelivery: Dispose.
        UseTargetController.Dispose();
        EnemyTargetController.Dispose();
        ProjectileScenariosManager.Dispose();
        LocationActions.Dispose();
    }

    private void DisposeLocation()
    {
        CharacterGenerator.Dispose();
        BattleUiController.Dispose();
        CameraSystemController.Dispose();
        // Awaits BuilderController: free its places in the location's grid.

        LocationController.Dispose();

        PartialCharactersController.Dispose();

        // Awaits BattleSpatialPartitioningProvider: Dispose.
        LocationGrid.Free();

        // Awaits MinimapOptimizedRenderingSystem: Dispose.
    }

    private void DisposeFeatures()
    {
        _features.ForEach(static feature => feature.Dispose());

        DisposeSky();

        // Awaits MobStealthVoiceSpeechController: Dispose.

        // Awaits CullingController: Dispose.

        // Awaits BuilderController: Dispose.

        // Awaits ClanPvPController: Dispose, with the replay, the defence overview and the binoculars.

        // Awaits InvasionController: Dispose.

        // Awaits CursedNexusController: Dispose.

        // Awaits AnimatedLightsManager: Dispose.
        TouchZoomController.Dispose();
        Undertaker.Dispose();

        // Awaits ScenariosController: Dispose.

        // Awaits SpiritCaveController: Dispose.

        // Awaits TrailmarksController: Dispose.
        FxManager.Dispose();
        BattleDialogsPresenter.Dispose();
        // Awaits CodexBookController: Dispose.


        // Awaits PlayerController: Dispose.

        NavMeshGridIntegrator.Dispose();
    }
}
