/*
 * Passes the strike settings on from the description, so that the scene needs only this model.
 * Nothing here checks IsLearned: period, range and effects have values even at level 0, and the
 * caller has to look at the level itself.
 */
using Murvel.Model.Interface;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>What the scene needs for the strikes.</summary>
[TypeKey<SpiritCaveAbilityModel>("thunder")]
public sealed class ThunderSpiritCaveAbilityModel(SpiritCaveAbilityData data, ThunderSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<ThunderSpiritCaveAbilityDescription>(data, description)
{
    public const string Id = "thunder";

    public int StrikesCount => Level == 2 ? Description.UpgradedStrikesCount : Description.StrikesCount;
    public float Period => Description.Period;
    public float Range => Description.Range;
    public float AdditionalHitsDelay => Description.AdditionalHitsDelay;
    /// <summary>
    /// Null when the description names no effect.
    /// </summary>
    public string? EffectPrefab => Description.ThunderFX?.Prefab;
    public AudioView? SfxView => Description.ThunderSfx;
}
