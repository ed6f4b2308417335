/*
 * Decides when the planner of work runs for this location. The handlers only set flags, and
 * EngineBasedUpdate does the planning, so several changes between two updates cost one
 * calculation. Without a change it plans again once the period has passed on the world's clock.
 */
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>Has the planner of work think again: every few seconds, and as soon as something that matters to it has changed.</summary>
public sealed class LocationMasterMindV2Controller : BattleBehaviour, IBattlePart
{
    /// <summary>Seconds.</summary>
    private const double Period = 5;

    private readonly MasterMindV2LocationIntegrationObject _masterMindV2;
    private double _lastTs;
    /// <summary>
    /// True at first, so that the first update plans without waiting for the period.
    /// </summary>
    private bool _dirty = true;
    /// <summary>
    /// Set when the player starts manual work, handed to the planner with the next calculation and
    /// then cleared.
    /// </summary>
    private bool _interruptMagnetic;

    public LocationMasterMindV2Controller(BattleController battle, MasterMindV2LocationIntegrationObject masterMind) : base(battle)
    {
        _masterMindV2 = masterMind;
        var (buildings, builder, bus) = (battle.Location.Buildings, battle.Location.Builder, World.WorldEventBus);
        Listen(buildings, nameof(buildings.Added), HandleBuildingChanged);
        Listen(buildings, nameof(buildings.Removed), HandleBuildingChanged);
        Listen(builder, nameof(builder.OnMoveBuilding), new MoveBuildingHandler(delegate { _dirty = true; }));
        Listen(bus, nameof(bus.OnCraftQueueChanged), () => { _dirty = true; });
        // With |= a switch-off leaves a change that is already waiting in place; a plain
        // assignment would lose it.
        Listen(bus, nameof(bus.OnMasterMindEnabled), (CharacterModel _, bool enabled) => { _dirty |= enabled; });
        Listen(PlayerModel.Actions, nameof(CharacterActions.Added), HandlePlayerActionAdded);
        Listen(PlayerModel.Actions, nameof(CharacterActions.Removed), HandlePlayerActionRemoved);
    }

    public void EngineBasedUpdate(double dt)
    {
        // With a last run at 100, an update at 105 still waits and one at 105.1 plans. A dirty
        // flag skips the wait.
        if (!_dirty && World.TsNow.Now - _lastTs <= Period)
            return;

        (_dirty, _lastTs) = (false, World.TsNow.Now);
        // The dirty flag is already cleared here, so a change raised during the planning is kept
        // for the next update.
        _masterMindV2.CalculateDecisionMaking(0, _interruptMagnetic);
        _masterMindV2.DispatchAdvices();
        _interruptMagnetic = false;
    }

    /// <summary>The feeder that the planner knows, once it stands in the scene.</summary>
    public FeederBuildingModel? GetFeederBuilding() =>
        _masterMindV2.PhantomWorldForAfk.Feeder is { } feeder && Battle.BuilderController.GetBuildingController(feeder) is not null ? feeder : null;

    private static bool IsWork(CharacterAction action) => action is ManualConstructionAction or ManualCraftAction;

    private void HandleBuildingChanged(BuildingModel building) => _dirty = true;

    /// <summary>Where the player lends a hand, workers come to help at once.</summary>
    private void HandlePlayerActionAdded(CharacterActions actions, CharacterAction action)
    {
        if (IsWork(action))
            _dirty = _interruptMagnetic = true;
    }

    /// <summary>
    /// The end of manual work asks for a new plan but does not interrupt. Other actions leave the
    /// flag as it was.
    /// </summary>
    private void HandlePlayerActionRemoved(CharacterActions actions, CharacterAction action) => _dirty |= IsWork(action);
}
