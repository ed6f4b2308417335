namespace Murvel.Model.Characters;

/// <summary>The factor on the damage of a hit whose element beats the target's.</summary>
public sealed class ElementEffectivenessStatModel : ComputedStatModel
{
    private readonly Dictionary<ElementDescription, float> _armbandModifiers = [];
    private double _ownElement;
    private double _weapon;
    private double _mastery;

    public double Amount { get; private set; }

    public void SetElementEffectiveness(double value) => SetInput(ref _ownElement, value);
    public void SetModifierFromWeapon(double value) => SetInput(ref _weapon, value);
    public void ResetModifierFromWeapon() => SetModifierFromWeapon(0);
    public void SetModifierFromMasteryAbilityElementEffectiveness(double value) => SetInput(ref _mastery, value);

    /// <summary>The armband's bonus goes to the wearer's pet of that element, and is not part of <see cref="Amount"/>.</summary>
    public void SetModifierFromArmbandForPet(ElementDescription element, float value) => _armbandModifiers[element] = value;

    public void ResetModifierFromArmbandForPet(ElementDescription element) => _armbandModifiers.Remove(element);

    public float GetModifierFromArmbandForPet(ElementDescription? element) =>
        element == null ? 0 : _armbandModifiers.GetValueOrDefault(element);

    public override void UpdateAmount() => Amount = Math.Max(0, _ownElement + _weapon + _mastery);
}
