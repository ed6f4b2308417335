using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>Runs round the home, past its buildings.</summary>
[TypeKey<BenchmarkScenarioDescription>("home_jogging")]
public sealed class HomeJoggingBenchmarkScenarioDescription(string id, RawNode node) : BenchmarkScenarioDescription(id, node)
{
    public int LapsCount { get; } = node.GetInt("laps_count");

    /// <summary>The way leads past the buildings that are upgraded so far.</summary>
    public int BuildingsLevelMin { get; } = node.GetInt("buildings_level_min");

    /// <summary>0 doesn't limit.</summary>
    public int BuildingsLevelMax { get; } = node.GetInt("buildings_level_max");

    public override RawNode ToJson()
    {
        var json = base.ToJson();
        json["laps_count"] = LapsCount;
        json["buildings_level_min"] = BuildingsLevelMin;
        json["buildings_level_max"] = BuildingsLevelMax;
        return json;
    }
}
