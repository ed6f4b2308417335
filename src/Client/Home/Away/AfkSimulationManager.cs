/*
 * Runs the simulation of the time away as a routine spread over many frames. Init ties the length
 * of the simulated period to the VIP bonuses and the nexus tree, and StartOffline begins a run if
 * there is something to simulate. The routine then prepares, steps until the time is used up, a
 * step fails or the limit is reached, and applies the result. AfkSimulationIsInProgress is raised
 * before the routine starts and lowered at its end or by Dispose.
 */
using System.Collections;
using System.Diagnostics;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Stages;

namespace Murvel.Client.Home;

/// <summary>Plays through what happened at home while the player was away, in slices that keep the loading screen alive.</summary>
public sealed class AfkSimulationManager : ManagerBase, IGamePart
{
    /// <summary>
    /// Looked at only between two steps, so a single long step can exceed it.
    /// </summary>
    private const int SliceMilliseconds = 400;
    /// <summary>
    /// Counted from before the preparation, frames in between included.
    /// </summary>
    private const int TimeoutMilliseconds = 45_000;

    /// <summary>
    /// Set from Init to Dispose, which also takes it as the sign that there is something to undo.
    /// </summary>
    private World? _world;
    private DevelopmentSettings _switches = new();

    /// <summary>The next scene waits for its end.</summary>
    public bool AfkSimulationIsInProgress { get; private set; }

    private World World => _world ?? throw new InvalidOperationException("There is no world.");

    private AfkSimulation Simulation => World.Player.Afk.Simulation;

    /// <summary>
    /// The events tell only of later changes, so both periods are also set once by hand.
    /// </summary>
    public void Init(GameManager game)
    {
        var world = _world = game.RunningWorld;
        _switches = game.Settings.Development;
        world.Player.Vips.Global.OnActiveChanged += UpdateVipPeriod;
        world.NexusTree.Changed += UpdateNexusPeriod;
        UpdateVipPeriod();
        UpdateNexusPeriod();
    }

    public void Dispose()
    {
        if (_world is null)
            return;

        _world.Player.Vips.Global.OnActiveChanged -= UpdateVipPeriod;
        _world.NexusTree.Changed -= UpdateNexusPeriod;
        // A routine that is stopped doesn't reach its own last lines, so the flag is lowered here.
        StopAll();
        AfkSimulationIsInProgress = false;
        _world = null;
    }

    /// <summary>Call it between two scenes. It begins only at home, after an absence or where an earlier run was interrupted.</summary>
    public void StartOffline()
    {
        // A second start is an error of the caller, not a request to wait.
        if (AfkSimulationIsInProgress)
            throw new ApplicationException("offline simulation can be started only once a time");

        // Has to come before the question whether there is a state. Without one the flag stays
        // down, and whoever waits for it can go on at once.
        Simulation.UpdateOfflineState(World.Player.Pets, World.GlobalMapMovement);
        if (!Simulation.HasSimulationState)
            return;

        AfkSimulationIsInProgress = true;
        Run(Simulate());
    }

    private void UpdateVipPeriod() => Simulation.SimulationPeriod.SetVipSimulationPeriod(World.Player.Vips.Bonuses.GetAfkSimulationPeriod());

    private void UpdateNexusPeriod() => Simulation.SimulationPeriod.SetNexusSimulationPeriod(World.NexusTree.AfkSimulationPeriod);

    /// <summary>Whatever ends the run, what it has gathered by then is applied.</summary>
    private IEnumerator Simulate()
    {
        if (_switches.ProfileAwaySimulation)
        {
            Stage.Log.Info("AfkSimulation: ProfilingMode. Enable profiler and press unpause");
            yield return null;
        }

        Stage.Log.Info("AfkSimulation: started");
        var (total, budget) = (Stopwatch.StartNew(), new LoadingBudget(SliceMilliseconds, _switches));
        var (isStepped, isProfiled) = (_switches.StepAwaySimulation, _switches.ProfileAwaySimulation);
        // The limit is off for stepping, for profiling and for repeatable runs, where a stop by
        // the clock would make the result depend on the machine's speed.
        var isTimed = !isStepped && !isProfiled && !_switches.Repeatable;
        // If the preparation throws, no step is made, but the end of the routine still runs.
        var isRunning = Try(Simulation.PrepareSimulation);
        yield return null;

        while (isRunning)
        {
            // Stepping gives each step its own frame, even if profiling is on too. Profiling alone
            // runs all steps within one frame. Otherwise steps follow each other until the slice
            // is spent.
            if (isStepped || (!isProfiled && budget.IsSpent()))
                yield return null;

            // Home is looked up for every step, and the run ends if there is none.
            isRunning = Step(World.GlobalMap.GetHomeLocation());
            // Only a run with time left to simulate is cut off: one whose last step ends after 46
            // seconds counts as complete.
            if (isRunning && isTimed && total.ElapsedMilliseconds > TimeoutMilliseconds)
            {
                Stage.Log.Error(
                    $"AfkSimulation: ended with interruption because of timeout {total.ElapsedMilliseconds}. "
                    + "This case should be investigated and fixed.");
                isRunning = false;
            }
        }

        yield return null;
        // An exception in here is logged and goes no further, so the flag is lowered in any case.
        Try(Simulation.ApplyPostSimulation);
        AfkSimulationIsInProgress = false;
        Stage.Log.Info($"AfkSimulation: ended {total.ElapsedMilliseconds}");
    }

    /// <returns>Whether there is time left to simulate.</returns>
    private bool Step(LocationModel? home)
    {
        try
        {
            return home is not null && Simulation.EvaluateSimulationStep(home);
        }
        catch (Exception e)
        {
            // A failed step ends the run as if no time were left, and what the earlier steps
            // gathered is still applied.
            Stage.Log.Exception(e);
            return false;
        }
    }

    private bool Try(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception e)
        {
            Stage.Log.Exception(e);
            return false;
        }
    }
}
