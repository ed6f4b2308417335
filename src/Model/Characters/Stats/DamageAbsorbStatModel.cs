/*
 * Combines fixed perk and stat inputs with a list of status effect contributions, one entry per
 * owner. Both kinds of setter end in the base class's UpdateAmount, which caches Sum with a floor
 * of 0.
 */
namespace Murvel.Model.Characters;

/// <summary>The share of incoming damage that perks and status effects absorb.</summary>
public sealed class DamageAbsorbStatModel : ClampedSumStatModel
{
    private float _perk;
    private float _aura;
    private float _twin;
    private float _statResistance;
    private List<DynamicModifier>? _incrementFromStatusEffect;

    public void SetModifierFromPerkResistance(float value) => SetInput(ref _perk, value);
    public void ResetModifierFromPerkResistance() => SetModifierFromPerkResistance(0);
    public void SetModifierFromPerkAuraResistance(float value) => SetInput(ref _aura, value);
    public void ResetModifierFromPerkAuraResistance() => SetModifierFromPerkAuraResistance(0);
    public void SetModifierFromPerkTwinResistance(float value) => SetInput(ref _twin, value);
    public void ResetModifierFromPerkTwinResistance() => SetModifierFromPerkTwinResistance(0);
    public void SetModifierFromStatResistance(float value) => SetInput(ref _statResistance, value);
    public void ResetModifierFromStatResistance() => SetModifierFromStatResistance(0);
    /// <summary>
    /// Setting again with the same owner object replaces its share instead of stacking. The reset
    /// needs that same instance, as owners are compared by reference.
    /// </summary>
    public void SetIncrementFromStatusEffect(object owner, float value) => SetModifier(ref _incrementFromStatusEffect, owner, value);
    public void ResetIncrementFromStatusEffect(object owner) => ResetModifier(ref _incrementFromStatusEffect, owner);

    /// <summary>
    /// The fixed inputs are the start value, so a null list simply returns them.
    /// </summary>
    protected override float Sum() => DynamicModifier.SumModifiers(_incrementFromStatusEffect, _perk + _aura + _twin + _statResistance);
}
