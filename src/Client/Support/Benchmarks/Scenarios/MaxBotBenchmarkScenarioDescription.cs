using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>Has the player's character gather and fight on its own in each location.</summary>
[TypeKey<BenchmarkScenarioDescription>("max_bot")]
public sealed class MaxBotBenchmarkScenarioDescription(string id, RawNode node) : LocationsBenchmarkScenarioDescription(id, node)
{
    /// <summary>Seconds for each weapon.</summary>
    public int MaxDuration { get; } = node.GetInt("max_duration");

    /// <summary>None: it keeps the one that it holds.</summary>
    public IReadOnlyList<string> Weapons { get; } = node.GetStringList("weapons");

    public override RawNode ToJson()
    {
        var json = base.ToJson();
        json["max_duration"] = MaxDuration;
        json["weapons"] = new RawList(Weapons);
        return json;
    }
}
