using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>A scripted run of the game that is measured.</summary>
[TypeFamily(typeof(string), typeof(RawNode))]
public class BenchmarkScenarioDescription(string id, RawNode node)
{
    public string Id { get; } = id;

    public string Type { get; } = node.GetString("type");

    public BenchmarkRecorderDescription Recorder { get; } = new(id, node.TryGetNode("recorder"));

    /// <summary>Runs once at each level of the graphics.</summary>
    public bool AllQualityLevels { get; } = node.GetBool("all_quality_levels");

    /// <summary>Goes on where an earlier run broke off; from 0.</summary>
    public int StartFromIteration { get; } = node.GetInt("start_from_iteration");

    /// <summary>The scenario as it is written in its file.</summary>
    public virtual RawNode ToJson() => new()
    {
        ["id"] = Id,
        ["type"] = Type,
        ["recorder"] = Recorder.ToJson(),
        ["all_quality_levels"] = AllQualityLevels,
        ["start_from_iteration"] = StartFromIteration,
    };
}
