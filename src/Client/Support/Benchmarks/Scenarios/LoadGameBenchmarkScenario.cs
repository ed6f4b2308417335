using System.Collections;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Measures the start of the game, which has just happened.</summary>
[TypeKey<BenchmarkScenario>("load_game")]
public sealed class LoadGameBenchmarkScenario(LoadGameBenchmarkScenarioDescription description) : BenchmarkScenario(description)
{
    protected override IEnumerator Run()
    {
        Recorder.Record("Game loaded");
        yield break;
    }
}
