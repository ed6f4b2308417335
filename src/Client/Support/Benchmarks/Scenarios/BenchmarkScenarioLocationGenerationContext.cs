/*
 * Names one location to load with its seed and requirements; its text shows the seed only when
 * seeds vary.
 */
namespace Murvel.Client.Support;

/// <summary>A layout of a location.</summary>
public readonly record struct BenchmarkScenarioLocationGenerationContext(
    string LocationId, int Seed, IReadOnlyList<string> Requirements, bool SeedIsVariable)
{
    public override string ToString() => SeedIsVariable ? $"{LocationId}, seed: {Seed}" : LocationId;
}
