/*
 * Holds only the optional effects of the critical shot. The chance itself is not configured here:
 * CriticalShotSpiritCaveAbilityModel gives it as a constant.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>Every shot of a pistol or rifle is critical.</summary>
[TypeKey<SpiritCaveAbilityDescription>("critical_shot")]
public sealed class CriticalShotSpiritCaveAbilityDescription(string id, RawNode node, References references)
    : SpiritCaveAbilityDescription(id, node)
{
    public FxView? ShotFx { get; } = references.FxViews.GetOptional(node, "shot_fx");
    public FxView? WeaponGlowFx { get; } = references.FxViews.GetOptional(node, "weapon_glow_fx");
}
