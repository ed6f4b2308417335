/*
 * Reads which element a worker house serves, how many it holds and how fast it heals, with the
 * element looked up during construction.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A house for the workers of one element.</summary>
[TypeKey<BuildingDescription>("murvel_house")]
public sealed class MurvelHouseBuildingDescription(string id, RawNode node, References references)
    : BuildingDescription(id, node, references)
{
    public ElementDescription Element { get; } = references.Elements[node.GetString("element_id")];

    public int Capacity { get; } = node.GetInt("capacity");

    /// <summary>
    /// Per minute, so a value of 6 means 0.1 each second.
    /// </summary>
    public double HealthRegenPerMinute { get; } = node.GetDouble("health_regen_per_minute");
}
