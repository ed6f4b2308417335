using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>What a folder of benchmarks runs by itself.</summary>
public sealed class BenchmarkStarterDescription(RawNode node)
{
    public string ScenarioId { get; } = node.GetString("scenario_id");

    /// <summary>Logs each record.</summary>
    public bool Verbose { get; } = node.GetBool("verbose");

    /// <summary>A level of the graphics; below 0 the scenario says which.</summary>
    public int Quality { get; } = node.GetInt("quality", -1);

    public bool IsActive => ScenarioId.Length > 0;
}
