/*
 * Splits the load of a location into stages and records the time of each. Load runs the base
 * class's load as a routine of its own and compares CurrentStep with the last known step in every
 * frame, so times are exact to about a frame.
 */
using System.Collections;
using System.Diagnostics;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Tells also which part of a load takes how long.</summary>
[TypeKey<BenchmarkScenario>("load_steps")]
public sealed class LoadStepsBenchmarkScenario(LocationsBenchmarkScenarioDescription description) : LoadLocationsBenchmarkScenario(description)
{
    /// <summary>
    /// The order matters: the first case takes a missing battle controller, so the later ones can
    /// look into it.
    /// </summary>
    private string CurrentStep => Context.Manager switch
    {
        { GameSceneManager.IsLoading: true } or { BattleController: null } => "Scene",
        { BattleController.PlayerLocationEntrance: null } => "Location",
        { BattleController.Inited: false } => "Characters",
        _ => "Start",
    };

    protected override IEnumerator Load(NavigationMapRouteDescription route, BenchmarkScenarioLocationGenerationContext layout)
    {
        var load = Context.Manager.Run(base.Load(route, layout));
        // Timing begins when the scene starts to load; the check of IsDone ends the wait if the
        // load finishes without that.
        while (!load.IsDone && !Context.Manager.GameSceneManager.IsLoading)
            yield return null;

        var (step, time) = (CurrentStep, Stopwatch.StartNew());
        while (!load.IsDone)
        {
            yield return null;
            if (step == CurrentStep)
                continue;
            RecordStep(step, time.Elapsed, layout.ToString());
            (step, time) = (CurrentStep, Stopwatch.StartNew());
        }

        // No change of step follows the last stage, so it is recorded when the load is done.
        RecordStep(step, time.Elapsed, layout.ToString());
    }
}
