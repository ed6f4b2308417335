/*
 * Ties the frost trail to a shared zone trigger, which holds the damage, and to an optional sound.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>The player leaves a trail of frost.</summary>
[TypeKey<SpiritCaveAbilityDescription>("blizzard")]
public sealed class BlizzardSpiritCaveAbilityDescription(string id, RawNode node, References references)
    : SpiritCaveAbilityDescription(id, node)
{
    public ZoneTriggerDescription ZoneTrigger { get; } = references.ZoneTriggerDescriptions[node.GetString("zone_trigger_id")];
    public AudioView? AbilitySfx { get; } = references.AudioViews.GetOptional(node, "ability_sfx");

    /// <summary>
    /// Damage is known only for a cold zone and depends on the player's battle pass level, not on
    /// the ability's level. Another kind of trigger puts 0 in the text.
    /// </summary>
    protected override object[] GetNumbers(int level, World world) =>
        [ZoneTrigger is ColdZoneTriggerDescription cold ? cold.GetDamage(world.Player.BattlepassLevel) : 0];
}
