using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The settings of a location's live population.</summary>
public sealed class LocationLiveDescription(RawNode node)
{
    private const float CellSize = 10;
    private const int GridSize = 140;

    /// <summary>Without this there is no live population.</summary>
    public bool ExperimentalEnabled { get; } = node.GetBool("experimental_enabled");

    /// <summary>Nothing respawns, but objects are still pooled.</summary>
    public bool UseLivePoolOnly { get; } = node.GetBool("use_live_pool_only");

    public bool ActivateHeatMap { get; } = node.GetBool("activate_heat_map");

    /// <summary>The heat map ages by one generation when the player has come near more than this many new cells.</summary>
    public int HeatMapGenerationSize { get; } = node.GetInt("heat_map_generation_size");

    /// <summary>Generations in which a cell's heat falls from 1 to 0.</summary>
    public int HeatMapLifeTimeAmount { get; } = node.GetInt("heat_map_life_time_amount");

    /// <summary>A cell with less heat is cold.</summary>
    public double HeatMapHotThreshold { get; } = node.GetDouble("heat_map_hot_threshold");

    /// <summary>Without this, spawning draws nothing and ignores probabilities.</summary>
    public bool SpawnRandomization { get; } = node.GetBool("spawn_randomization");

    /// <summary>About how many characters the pool makes in advance at most; 0 for no limit.</summary>
    public int LivePoolCharactersReferenceSize { get; } = node.GetInt("live_pool_characters_reference_size");

    public SpaceTransform SpaceTransform { get; } = SpaceTransform.CreateQuadZeroCentered(CellSize, GridSize);
}
