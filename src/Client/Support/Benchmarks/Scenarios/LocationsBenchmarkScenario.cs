/*
 * Leads through all layouts of the description, as many times as it asks. For each one Run leaves
 * the current location, loads the new one through Load and hands its battle to Visit, which
 * derived classes fill in. The battle is read from the context only after the load, because each
 * load brings another.
 */
using System.Collections;
using Murvel.Client.Places;
using Murvel.Model.Places;

namespace Murvel.Client.Support;

/// <summary>Travels to each location of its description, and does something there.</summary>
public abstract class LocationsBenchmarkScenario(LocationsBenchmarkScenarioDescription description) : BenchmarkScenario(description)
{
    protected override IEnumerator Run()
    {
        var layouts = description.GetAllLocationCombinations(Context.Manager.References!).ToList();
        var count = Math.Max(1, description.RunCount) * layouts.Count;
        for (var i = description.StartFromIteration; i < count; i++)
        {
            // The index runs on over all rounds: with 3 layouts and 2 rounds, count is 6 and index
            // 4 is the second layout in the second round.
            var layout = layouts[i % layouts.Count];
            Begin(layout.ToString(), i, count);
            // A location without a route is passed over, though it still counts as a step.
            if (!Context.TryFindRoute(layout.LocationId, out var route))
                continue;

            yield return Context.LeaveLocation();
            yield return Load(route, layout);
            yield return Visit(Context.Battle!, layout.ToString());
        }
    }

    protected virtual IEnumerator Load(NavigationMapRouteDescription route, BenchmarkScenarioLocationGenerationContext layout) =>
        Context.LoadLocation(route, layout.Seed, layout.Requirements);

    /// <param name="battle">The location's scene.</param>
    /// <param name="layout">What the records call it.</param>
    protected abstract IEnumerator Visit(BattleController battle, string layout);
}
