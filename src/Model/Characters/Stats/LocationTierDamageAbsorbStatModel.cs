namespace Murvel.Model.Characters;

/// <summary>The share of damage absorbed, by the id of the tier of the location where the hit lands.</summary>
public sealed class LocationTierDamageAbsorbStatModel : KeyedStatModel<string>
{
    public float GetAmount(string? tierId) => GetSum(tierId);

    protected override float Sum(List<DynamicModifier> modifiers) => DynamicModifier.SumModifiers(modifiers);
}
