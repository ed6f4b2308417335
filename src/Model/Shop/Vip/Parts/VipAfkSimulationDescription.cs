using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The base works longer while the player is away.</summary>
public sealed class VipAfkSimulationDescription(RawNode node)
{
    /// <summary>Seconds.</summary>
    public float AfkSimulationPeriod { get; } = node.GetFloat("afk_simulation_period");
}
