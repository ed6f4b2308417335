/*
 * Joins the ability's current level with its table of amounts; while unlearned it gives 0, so the
 * result needs no check before adding.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>What the scene adds to the stat.</summary>
[TypeKey<SpiritCaveAbilityModel>("stat")]
public sealed class StatSpiritCaveAbilityModel(SpiritCaveAbilityData data, StatSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<StatSpiritCaveAbilityDescription>(data, description)
{
    public float GetAmount(int division) => Description.CalculateAmount(Level, division);
}
