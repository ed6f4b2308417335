/*
 * Sets out what a trap is and how it is laid: the zone trigger that does the harm, the prefab that
 * is shown, how long it lasts and how often one is dropped.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>The player drops traps while walking.</summary>
[TypeKey<SpiritCaveAbilityDescription>("hunter_traps")]
public sealed class HunterTrapsSpiritCaveAbilityDescription(string id, RawNode node, References references)
    : SpiritCaveAbilityDescription(id, node)
{
    public ZoneTriggerDescription ZoneTrigger { get; } = references.ZoneTriggerDescriptions[node.GetString("zone_trigger_id")];
    public string TrapPrefab { get; } = node.GetAddress("trap_prefab");
    public float LifeTime { get; } = node.GetFloat("life_time");

    /// <summary>Seconds between two traps.</summary>
    public float SpawnTime { get; } = node.GetFloat("spawn_time");

    /// <summary>
    /// The damage comes from the trigger, which must be a trap zone; for another kind the text
    /// shows 0.
    /// </summary>
    protected override object[] GetNumbers(int level, World world) =>
        [ZoneTrigger is TrapZoneTriggerDescription trap ? trap.GetDamage(world) : 0];
}
