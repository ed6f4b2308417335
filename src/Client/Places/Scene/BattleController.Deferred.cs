/*
 * Collects kills, hits and removals in queues and applies them together in ProcessDeferredActions,
 * in that order, with objects before decor. Coming back from a pause uses the same path: OnPause
 * only sets a flag, and ProcessDeferredActions acts on it once the clock is no longer offline. It
 * then asks whether the time away calls for a reload, and if so changes the location.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Places;

/// <content>What behaviour trees may not do in the middle of their tick, and the reload after a long pause.</content>
public sealed partial class BattleController
{
    private readonly Queue<CharacterModel> _characterKillList = new();
    private readonly Queue<(CharacterModel Character, HitParams Hit)> _characterHitList = new();
    private readonly Queue<LocationObjectModel> _locationObjectRemoveList = new();
    private readonly Queue<LocationDecorController> _decorRemoveList = new();
    private bool _scheduleDeferredActionsAfterPause;
    private bool _reloadFromPause;

    /// <summary>
    /// For the log only. A resume can arrive while there is no World, and the values are then left
    /// out. The casts drop fractions, so 12.9 is written as 12.
    /// </summary>
    private string AwayState => World is null
        ? "afk_sim: afk_amount:"
        : $"{(long)Manager.TsNow.Now} afk_sim:{Player.Afk.Simulation.HasSimulationState} "
            + $"afk_amount:{(long)Player.Afk.Simulation.AfkTimeAmount}";

    public void AddCharacterToKillList(CharacterModel character) => _characterKillList.Enqueue(character);

    public void AddCharacterToHitList(CharacterModel character, HitParams hit) => _characterHitList.Enqueue((character, hit));

    public void AddLocationObjectToRemoveList(LocationObjectModel item)
    {
        // Checked when the request is made, so the exception shows the caller at fault and not a
        // later frame.
        if (item is not (CharacterModel or LootObjectModel or ResourceObjectModel))
            throw new NotSupportedException("remove list can contain only CharacterModel, LootObjectModel or ResourceObjectModel");
        _locationObjectRemoveList.Enqueue(item);
    }

    public void AddDecorObjectToRemoveList(LocationDecorController decor) => _decorRemoveList.Enqueue(decor);

    protected override void OnPause(bool paused)
    {
        Stage.Log.Info(paused ? "Battle: pause" : "Battle: resume");
        BattleAnalytics?.OnPause(paused);
        if (paused)
            return;

        Stage.Log.Info($"Battle: DeferredActionsAfterPause from resume started at {AwayState}");
        _scheduleDeferredActionsAfterPause = true;
    }

    /// <summary>A request leaves its queue before it is applied: one that throws isn't repeated, and the rest wait a frame.</summary>
    private void ProcessDeferredActions()
    {
        // Kills come before hits, so a character in both queues has been killed by the time its
        // hit arrives. A kill queued by another kill is still handled in this loop, but one queued
        // by a hit waits for the next call.
        while (_characterKillList.TryDequeue(out var character))
            character.Stats.Health.Kill();
        while (_characterHitList.TryDequeue(out var request))
            request.Character.Hit(request.Hit);
        while (_locationObjectRemoveList.TryDequeue(out var item))
        {
            // The object may have left the location since it was queued, or have been queued
            // twice.
            if (Location.CheckObjectPlacedToLocation(item))
                Location.RemoveLocationObject(item);
        }
        while (_decorRemoveList.TryDequeue(out var decor))
        {
            if (decor.Alive())
                LocationController.RemoveLocationDecorObject(decor);
        }

        // While the clock is offline the flag stays set, so each later call tries again.
        if (!_scheduleDeferredActionsAfterPause || Manager.TsNow.IsOffline)
            return;

        Stage.Log.Info($"Battle: DeferredActionsAfterPause continue after offline at {Manager.TsNow.Now}");
        _scheduleDeferredActionsAfterPause = false;
        ProcessReloadThresholdFromPause();
    }

    /// <summary>The time away is only simulated between two scenes.</summary>
    private void ProcessReloadThresholdFromPause()
    {
        if (_reloadFromPause)
        {
            Stage.Log.Info($"Battle: ProcessReloadThresholdFromPause skip at inited:{Inited} reloading:{_reloadFromPause}");
            return;
        }

        Stage.Log.Info($"Battle: ProcessReloadThresholdFromPause at {AwayState} home:{World.GlobalMapMovement.IsOnHomeLocation}");
        if (!Player.Afk.CheckReloadThresholdFromPause())
            return;

        Stage.Log.Info("BattleController: reload threshold from pause reached. Reload is attempted for the Afk");
        // Set before the change is asked for, so another resume in the meantime is turned away
        // above.
        _reloadFromPause = true;
        ChangeLocation(Player.NavigationMap.Description.LoadGameSpawnRoute);
    }
}
