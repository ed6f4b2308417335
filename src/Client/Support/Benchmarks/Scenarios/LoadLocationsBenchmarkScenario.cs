/*
 * Records each location right after its load and, if a wait is set, once more when that time has
 * passed; the base class does the travelling.
 */
using System.Collections;
using Murvel.Client.Places;
using Murvel.Platform.Routines;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Stays in each location for a while.</summary>
[TypeKey<BenchmarkScenario>("load_locations")]
public class LoadLocationsBenchmarkScenario(LocationsBenchmarkScenarioDescription description) : LocationsBenchmarkScenario(description)
{
    private readonly float _waitAfterLoad = description.WaitAfterLoad;

    protected override IEnumerator Visit(BattleController battle, string layout)
    {
        Recorder.Record("Location loaded", layout);
        // With a wait of 0 or less the location gets only the first record.
        if (_waitAfterLoad <= 0)
            yield break;
        yield return Wait.RealSeconds(_waitAfterLoad);
        Recorder.Record("Location played", layout);
    }
}
