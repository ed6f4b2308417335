/*
 * Reads the count afresh each time it is asked; a missing world or current location ends the chain
 * with null, which becomes 0.
 */
using Murvel.Client.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Characters in the location; 0 between two.</summary>
[TypeKey<BenchmarkMetric>("location_character_count")]
public sealed class LocationCharacterCountBenchmarkMetric(BenchmarkMetricDescription description, GameManager game) : BenchmarkMetric(description)
{
    public override float Value => game.World?.GlobalMap.Current?.Characters.GetCount() ?? 0;
}
