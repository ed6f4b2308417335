using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Speeds on the global map, in its units a second, and what moving there costs and gives.</summary>
public sealed class GlobalMapCommonDescription(RawNode node, References references)
{
    /// <summary>Walking.</summary>
    public float MinSpeed { get; } = node.GetFloat("min_speed");

    /// <summary>Running, before any discount.</summary>
    public float MaxSpeed { get; } = node.GetFloat("max_speed");

    public float MaxSpeedTutorial { get; } = node.GetFloat("max_speed_tutorial");

    public float BoatSpeed { get; } = node.GetFloat("boat_speed");

    /// <summary>Below this story level, running costs no energy.</summary>
    public IAmount FreeRunningUntilLevel { get; } = node.GetRule<IAmount>("free_running_until_level", references);

    /// <summary>Seconds of running that one unit of energy buys.</summary>
    public float SecondsPerEnergy { get; } = node.GetFloat("seconds_per_energy");

    /// <summary>The id of the counter of spawned events, or nothing.</summary>
    public string SpawnEventAnalyticCounter { get; } = node.GetId<AnalyticCounterDescription>("spawn_event_analytic_counter");

    /// <summary>For the player, whenever the map location changes.</summary>
    public IReward? CommonStartWalkPlayerReward { get; } = ReadReward(node, "common_start_walk_player_reward_id", references);

    /// <summary>For the location, whenever it is entered.</summary>
    public IReward? CommonEnterLocationReward { get; } = ReadReward(node, "common_enter_location_reward_id", references);

    private static ExternalReward? ReadReward(RawNode node, string key, References references) =>
        node.GetId<RewardContainer>(key) is { Length: > 0 } id ? new ExternalReward(id, references) : null;
}
