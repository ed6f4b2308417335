/*
 * Holds a trap's settings and works out its damage on request, since that can depend on the
 * player's state.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Damages the enemies within its radius and knocks them down.</summary>
[TypeKey<ZoneTriggerDescription>("trap")]
public sealed class TrapZoneTriggerDescription(string id, RawNode node, References references)
    : ZoneTriggerDescription(id, node, references)
{
    private readonly int _damage = node.GetInt("damage");
    private readonly bool _useSpiritCaveReferenceDamage = node.GetBool("use_spirit_cave_reference_damage");

    public float KnockdownTime { get; } = node.GetFloat("knockdown_time");

    /// <summary>
    /// The flag changes what the configured damage means: with 3 configured and a reference damage
    /// of 40, the result is 120 with the flag and 3 without.
    /// </summary>
    public int GetDamage(World world) =>
        _useSpiritCaveReferenceDamage ? world.Player.SpiritCaveModel.GetReferenceDamage() * _damage : _damage;
}
