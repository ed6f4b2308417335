using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>When a placer manager spawns. A limit below 1 is no limit.</summary>
public sealed class PlacerManagerSpawnDescription(RawNode node)
{
    /// <summary>Everywhere at once, without waiting for the player to come near.</summary>
    public bool SpawnOnLocationEnter { get; } = node.GetBool("spawn_on_location_enter");

    public double Probability { get; } = node.GetDouble("probability", 1);

    /// <summary>The limit for the whole location.</summary>
    public int MaxActive { get; } = node.GetInt("max_active");

    /// <summary>The limit for one cell.</summary>
    public int CellDensity { get; } = node.GetInt("cell_density");
}
