/*
 * Takes the scene down in an order where each step relies on the last: the simulation and the
 * listeners stop, then the characters' views go, then the location, and at the end the shared
 * caches are released and checked.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Stages;

namespace Murvel.Client.Places;

/// <content>The order in which the scene is taken down.</content>
public sealed partial class BattleController
{
    public void Dispose()
    {
        // This is only reported; the teardown goes on, so what was built so far is still released.
        if (!Inited)
            Stage.Log.Error("Battle controller is disposed when is not Inited", this);
        Inited = false;
        StopAll();
        World.SimulationExecution.ExitExecutionScope();
        Manager.DialogsManager.CloseAllDialogs();
        // These parts end while the characters' views still exist; the call without a filter comes
        // after the location is gone.
        Parts.End(static part => part.EndsBeforeCharacters);
        Player.Character.Digestion.ResetLocation();
        Player.Character.Temperature.ResetLocation();
        Manager.SoundManager.StopAllSound();
        Manager.SoundManager.SetListener(null);
        SetBattle(false);
        Manager.BehaviorDesignerManager.SetRuntimeUnfocusedMode(false);
        Manager.BehaviorDesignerManager.SetRuntimeMode(false);
        DetachBattleSystems();
        // The listeners go before the views, so events raised during the teardown don't place or
        // remove characters.
        EndListening();
        Location.Characters.SetBattle(false);
        PlayerController.Dispose();
        DisposeCharacters();
        DisposeLocation();
        Parts.End();
        Stage.Rendering.ResetGlobalShaderParams();
        World.GlobalMap.SetAsCurrent(null);
        Manager.AssetManager.ReleaseOnSceneUnloadHandles();
        Manager.CacheManager.ReleaseHandles();
        // The check has to follow the disposal of views and location, which give their instances
        // back.
        Manager.AssetManager.CrossSceneResourcesCache.ValidateAfterDispose();
        Manager.BehaviorDesignerManager.ValidateAfterDispose();
        Manager.BehaviorDesignerManager.UpdateBehavioursUnloaded();
    }

    /// <summary>Stops the simulation of this scene for good.</summary>
    public void DetachBattleSystems()
    {
        EngineController?.Dispose();
        // Cleared so that Dispose can call this again after an earlier call from outside.
        EngineController = null;
        StopCharacters();
    }

    private void DisposeLocation()
    {
        CharacterGenerator.Dispose();
        BattleUiController.Dispose();
        CameraSystemController.Dispose();
        BuilderController.FreeLocationGridPositions();
        LocationController.Dispose();
        PartialCharactersController.Dispose();
        World.Providers.SpatialPartitioning.SetRuntimeSpatialPartitioningProvider(null);
        // The grid goes last, after the builder has freed its positions and the partitioning
        // provider is unset.
        LocationGrid.Free();
    }
}
