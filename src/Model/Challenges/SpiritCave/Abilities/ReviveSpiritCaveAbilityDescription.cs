using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>Once in a run the player survives a deadly blow.</summary>
[TypeKey<SpiritCaveAbilityDescription>("revive")]
public sealed class ReviveSpiritCaveAbilityDescription(string id, RawNode node) : SpiritCaveAbilityDescription(id, node)
{
    /// <summary>Seconds.</summary>
    public int InvulnerabilityTime { get; } = node.GetInt("invulnerability_time");

    /// <summary>A share of the full health.</summary>
    public float HealAmount { get; } = node.GetFloat("heal_amount");

    protected override object[] GetNumbers(int level, World world) => [InvulnerabilityTime, Percent(HealAmount)];
}
