/*
 * Supplies the arrow prefab that replaces the usual one, or null while the ability is unlearned,
 * so that callers can keep their own.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>The look of the exploding arrow.</summary>
[TypeKey<SpiritCaveAbilityModel>("tnt_archer")]
public sealed class TntArcherSpiritCaveAbilityModel(SpiritCaveAbilityData data, TntArcherSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<TntArcherSpiritCaveAbilityDescription>(data, description)
{
    public string? ArrowOverride => IsLearned ? Description.ArrowPrefab : null;
}
