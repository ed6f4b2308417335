namespace Murvel.Model.Characters;

/// <summary>The share by which status effects raise the damage of a character's weapon.</summary>
public sealed class WeaponDamageStatModel : ClampedSumStatModel
{
    private List<DynamicModifier>? _incrementFromStatusEffect;

    public void SetIncrementFromStatusEffect(object owner, float value) => SetModifier(ref _incrementFromStatusEffect, owner, value);
    public void ResetIncrementFromStatusEffect(object owner) => ResetModifier(ref _incrementFromStatusEffect, owner);

    protected override float Sum() => DynamicModifier.SumModifiers(_incrementFromStatusEffect);
}
