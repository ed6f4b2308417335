/*
 * Gives the absorbed share and the returned damage of the ice coat, both 0 until the ability is
 * learned, so combat code can use them without a check of its own.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>What the coat of ice takes and gives back.</summary>
[TypeKey<SpiritCaveAbilityModel>("cold_spikes")]
public sealed class ColdSpikesSpiritCaveAbilityModel(SpiritCaveAbilityData data, ColdSpikesSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<ColdSpikesSpiritCaveAbilityDescription>(data, description)
{
    public float GetDamageAbsorb() => IsLearned ? Description.DamageAbsorb : 0;

    public int GetDamageReturn(World world) => IsLearned ? Description.GetDamageReturn(world) : 0;
}
