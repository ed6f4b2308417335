using System.Globalization;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Home;

/// <summary>
/// Catches the home up with the time in which the player was not there. A run is <see cref="UpdateOfflineState"/>,
/// <see cref="PrepareSimulation"/>, steps until none is left, and <see cref="ApplyPostSimulation"/>. Its state is saved, so a run
/// that is interrupted goes on after the restart.
/// </summary>
public sealed class AfkSimulation(AfkSimulationData data, World world)
{
    private readonly AfkApplicator _applicator = new(world);

    public AfkSimulationDescription Description => world.References.AfkSimulation;

    public AfkSimulationPeriod SimulationPeriod { get; } = new(world.References.AfkSimulation.SimulationPeriod);

    /// <summary>Seconds not spent at home since the last run.</summary>
    public double AfkTimeAmount => world.TsNow.Now - data.LastUpdateTs;

    public bool HasSimulationState => data.State is not null;

    /// <summary>The player wants the report only after a full period.</summary>
    public bool CanBeShownPeriodically => data.CanBeShownPeriodically;

    private AfkSimulationStateData State => data.State ?? throw new InvalidOperationException("AfkSimulation: no run has been started");

    public AfkSimulationStateData? GetSimulationState() => data.State;

    public void SetCanBeShownPeriodically(bool value) => data.CanBeShownPeriodically = value;

    public bool IsNextAfkHealRegenRestriction() => data.Context.NextAfkHealRegenRestriction;

    public void SetNextAfkHealRegenRestriction(bool value) => data.Context.NextAfkHealRegenRestriction = value;

    /// <summary>Time played at home is no time away.</summary>
    public void AddPlayingTime(double dt)
    {
        if (world.SimulationExecution.HomeRuntimeExecutionMode)
            data.LastUpdateTs += dt;
    }

    /// <summary>Starts a run if the player has come home after long enough.</summary>
    public void UpdateOfflineState(PetsSystem pets, GlobalMapMovement movement)
    {
        if (HasSimulationState)
        {
            GameLog.Info("AfkSimulation: already is in simulating state (recovering after app restart)");
            return;
        }

        if (!movement.IsOnHomeLocation)
            return;

        GameLog.Info("AfkSimulation: IsInsideHomeLocation");
        if (AfkTimeAmount < Description.MinTimeToEvaluate)
            return;

        GameLog.Info($"AfkSimulation: afk time amount {(long)AfkTimeAmount}");
        data.State = new AfkSimulationStateData
        {
            AfkTimeAmount = AfkTimeAmount,
            AvailableSimulationTime = Math.Min(AfkTimeAmount, SimulationPeriod.Amount),
            WorkerCount = pets.PetWorkers.WorkersList.Count,
            SimulationPeriod = SimulationPeriod.Amount,
            AfkHealRegenRestricted = IsNextAfkHealRegenRestriction(),
        };
    }

    /// <summary>Brings the home to life as its scene would.</summary>
    public void PrepareSimulation()
    {
        var movement = world.GlobalMapMovement;
        var location = world.GlobalMap.ReloadOrGenerateLocation(movement.GlobalMapLocationDescription.Id, movement.CurrentLevel);
        world.GlobalMap.SetAsCurrent(location);
        SetBattle(true, location);
        EnableWorkers(true);
        world.SimulationExecution.EnterExecutionScope(isHome: true);
    }

    public double GetTimeToSimulate() => Math.Max(State.AvailableSimulationTime - State.SimulatedTime, 0);

    /// <returns>Whether time is left for another step.</returns>
    public bool EvaluateSimulationStep(LocationModel location)
    {
        // A run that was saved after its last step has nothing left.
        if (GetTimeToSimulate() <= 0)
            return false;

        var planner = location.MasterMind ?? throw new ArgumentException("Only the home has workers.", nameof(location));
        planner.CalculateDecisionMaking(GetTimeToSimulate(), true);
        _applicator.PopulateChangesToWorldState(State, location, planner, GetTimeToSimulate());
        return GetTimeToSimulate() > 0;
    }

    public void ApplyPostSimulation()
    {
        if (State.PostSimulationApplied)
        {
            GameLog.Info("AfkSimulation: post simulation already applied");
            _applicator.ReleaseWorkers();
        }
        else
        {
            GameLog.Info(
                "AfkSimulation: apply post simulation " + State.AvailableSimulationTime.ToString("F2", CultureInfo.InvariantCulture));
            _applicator.PostPopulateChangesToWorldState(State, State.AvailableSimulationTime);
        }

        world.SimulationExecution.SetHomeRuntimeExecutionMode(false);
        EnableWorkers(false);
        SetBattle(false, world.GlobalMap.GetHomeLocation());
        world.GlobalMap.SetAsCurrent(null);
    }

    /// <summary>Drops the state, which the report needed until the home's scene was shown.</summary>
    public void FinishOfflineState()
    {
        GameLog.Info("AfkSimulation: finish offline state");
        data.State = null;
        data.LastUpdateTs = world.TsNow.Now;
    }

    private void SetBattle(bool active, LocationModel? location)
    {
        world.BattlepassSystem.SetBattle(active);
        if (location is not null)
            world.WorldEventBus.SetBattle(active, location);
    }

    private void EnableWorkers(bool enabled)
    {
        foreach (var pet in world.Player.Pets.PetWorkers.WorkersList)
            pet.Worker.SetEnabledForMasterMind(enabled);
    }
}
