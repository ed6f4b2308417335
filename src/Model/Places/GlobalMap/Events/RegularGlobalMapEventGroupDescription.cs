using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A group that spawns one event at a time, just beyond the reach of the player's energy. Times are in seconds.</summary>
[TypeKey<GlobalMapEventGroupDescription>("regular")]
public sealed class RegularGlobalMapEventGroupDescription(string id, RawNode node, References references)
    : GlobalMapEventGroupDescription(id, node)
{
    private readonly float _minEventTimeModifier = node.GetFloat("min_event_time_modifier");
    private readonly float _maxEventTimeModifier = node.GetFloat("max_event_time_modifier");

    public int CooldownAfterSpawned { get; } = node.GetInt("cooldown_after_spawned");

    public int CooldownAfterLocationEntered { get; } = node.GetInt("cooldown_after_location_entered");

    /// <summary>Nothing spawns for a player with more.</summary>
    public int MaxAllowedEnergy { get; } = node.GetInt("max_allowed_energy");

    /// <summary>Points that are cheaper to run to aren't used.</summary>
    public int MinEnergyToLocation { get; } = node.GetInt("min_energy_to_location");

    public int MinEventTime { get; } = node.GetInt("min_event_time");

    public int MaxEventTime { get; } = node.GetInt("max_event_time");

    public IReward? SpawnReward { get; } = node.TryGetRule<IReward>("spawn_reward", references);

    /// <summary>An event lasts this many times as long as the walk to it.</summary>
    public float GetEventTimeModifier(World world) => world.Randoms.EngineRange(_minEventTimeModifier, _maxEventTimeModifier);

    public override GlobalMapEventGroup CreateGroup(
        IReadOnlyList<GlobalMapEvent> events, Dictionary<string, GlobalMapEventGroupData> saved, World world)
    {
        if (saved.GetValueOrDefault(Id) is not RegularGlobalMapEventGroupData data)
            saved[Id] = data = (RegularGlobalMapEventGroupData)DataFactory.CreateGlobalMapEventGroupData(Type);
        return new RegularGlobalMapEventGroup(this, events, data, world);
    }
}
