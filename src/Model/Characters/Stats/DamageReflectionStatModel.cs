/*
 * Sums the reflection shares of two perk sources and a status effect, and recomputes the cached
 * Amount, never below 0, on each set or reset.
 */
namespace Murvel.Model.Characters;

/// <summary>The share of a hit that is thrown back at the attacker.</summary>
public sealed class DamageReflectionStatModel : ClampedSumStatModel
{
    private float _aura;
    private float _twin;
    private float _statusEffect;

    public void SetModifierFromPerkAuraReflection(float value) => SetInput(ref _aura, value);
    public void ResetModifierFromPerkAuraReflection() => SetModifierFromPerkAuraReflection(0);
    public void SetModifierFromPerkTwinReflection(float value) => SetInput(ref _twin, value);
    public void ResetModifierFromPerkTwinReflection() => SetModifierFromPerkTwinReflection(0);
    /// <summary>
    /// Holds a single value without an owner, so a second call overwrites the first and one reset
    /// clears it.
    /// </summary>
    public void SetModifierDamageReflectionStatusEffect(float value) => SetInput(ref _statusEffect, value);
    public void ResetModifierDamageReflectionStatusEffect() => SetModifierDamageReflectionStatusEffect(0);

    protected override float Sum() => _aura + _twin + _statusEffect;
}
