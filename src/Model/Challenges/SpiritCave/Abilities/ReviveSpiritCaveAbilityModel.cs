/*
 * Tracks the one revival of a run and the invulnerable time that follows it.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>The second chance, and the safe seconds after it.</summary>
[TypeKey<SpiritCaveAbilityModel>("revive")]
public sealed class ReviveSpiritCaveAbilityModel(SpiritCaveAbilityData data, ReviveSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<ReviveSpiritCaveAbilityDescription>(data, description)
{
    /// <summary>
    /// Minus infinity makes the time since use infinite, so the player is not invulnerable before
    /// the first use. The value lives only in this object.
    /// </summary>
    private double _useTs = double.NegativeInfinity;

    public bool IsReviveAvailable() => IsLearned && UsesCount < 1;

    public bool IsInvulnerable(double tsNow) => tsNow - _useTs < Description.InvulnerabilityTime;

    public void Use(double tsNow)
    {
        _useTs = tsNow;
        Use();
    }
}
