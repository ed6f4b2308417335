using System.Collections;

namespace Murvel.Client.Support;

/// <summary>Measures the start of the game, which has just happened.</summary>
public sealed class LoadGameBenchmarkScenario(BenchmarkScenarioDescription description) : BenchmarkScenario(description)
{
    protected override IEnumerator Run()
    {
        Recorder.Record("Game loaded");
        yield break;
    }
}
