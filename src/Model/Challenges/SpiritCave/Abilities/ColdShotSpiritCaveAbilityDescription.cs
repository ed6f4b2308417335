using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>Hits slow their target down and, once upgraded, pierce its armour.</summary>
[TypeKey<SpiritCaveAbilityDescription>("cold_shot")]
public sealed class ColdShotSpiritCaveAbilityDescription(string id, RawNode node) : SpiritCaveAbilityDescription(id, node)
{
    public float SlowdownTime { get; } = node.GetFloat("slowdown_time");
    public float SlowdownAmount { get; } = node.GetFloat("slowdown_amount");

    /// <summary>A multiple of the reference damage.</summary>
    public float PenetratingDamage { get; } = node.GetFloat("penetrating_damage");

    protected override object[] GetNumbers(int level, World world) => [Percent(SlowdownAmount), Scale(PenetratingDamage, world)];

    protected override object[] GetUpgradeNumbers(World world) => [Scale(PenetratingDamage, world)];
}
