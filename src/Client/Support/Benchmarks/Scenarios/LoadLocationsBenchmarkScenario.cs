using System.Collections;
using Murvel.Platform.Routines;

namespace Murvel.Client.Support;

/// <summary>Travels to each location, and stays there for a while.</summary>
public sealed class LoadLocationsBenchmarkScenario(LocationsBenchmarkScenarioDescription description) : BenchmarkScenario(description)
{
    protected override IEnumerator Run()
    {
        var layouts = description.GetAllLocationCombinations(Context.Manager.References!).Skip(description.StartFromIteration).ToList();
        for (var run = 0; run < Math.Max(1, description.RunCount); run++)
        {
            foreach (var layout in layouts)
            {
                Begin(layout.ToString());
                if (!Context.TryFindRoute(layout.LocationId, out var route))
                    continue;

                yield return Context.LoadLocation(route, layout.Seed, layout.Requirements);
                Recorder.Record("Location loaded", layout.ToString());
                if (description.WaitAfterLoad <= 0)
                    continue;
                yield return Wait.RealSeconds(description.WaitAfterLoad);
                Recorder.Record("Location played", layout.ToString());
            }
        }
    }
}
