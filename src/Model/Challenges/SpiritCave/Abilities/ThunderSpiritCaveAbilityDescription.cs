/*
 * Holds the settings of the periodic strikes: their count, timing, reach, look and sound. Damage
 * is stored as a multiple and only becomes a number in GetDamage, which the description text uses
 * too, so both agree.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>Lightning strikes nearby enemies at intervals.</summary>
[TypeKey<SpiritCaveAbilityDescription>("thunder")]
public sealed class ThunderSpiritCaveAbilityDescription(string id, RawNode node, References references)
    : SpiritCaveAbilityDescription(id, node)
{
    private readonly float _damage = node.GetFloat("damage");

    public int StrikesCount { get; } = node.GetInt("strikes_count");
    public int UpgradedStrikesCount { get; } = node.GetInt("upgraded_strikes_count");
    public float Period { get; } = node.GetFloat("period");
    public float Range { get; } = node.GetFloat("range");
    public float AdditionalHitsDelay { get; } = node.GetFloat("additional_hits_delay");
    public FxView? ThunderFX { get; } = references.FxViews.GetOptional(node, "thunder_fx");
    public AudioView? ThunderSfx { get; } = references.AudioViews.GetOptional(node, "thunder_sfx");

    /// <summary>
    /// Depends on the run's reference damage and drops the fraction: a multiple of 1.5 on a
    /// reference of 25 gives 37.
    /// </summary>
    public int GetDamage(World world) => Scale(_damage, world);

    protected override object[] GetNumbers(int level, World world) => [GetDamage(world)];
}
