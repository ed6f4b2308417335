/*
 * Keeps the attack speed factor as one cached number built from separately stored inputs. A setter
 * passes its field by reference to SetInput, which stores the value and calls UpdateAmount, and a
 * reset passes the neutral value back through the matching setter. The slowdown is a factor and is
 * neutral at 1, while the bonuses are summed and are neutral at 0. Amount stays 0 until a default
 * amount is set, because the whole result is multiplied by it.
 */
namespace Murvel.Model.Characters;

/// <summary>The factor on a character's swings per second.</summary>
public sealed class AttackSpeedModifierStatModel : ComputedStatModel
{
    public const double DefaultModifierAmount = 1;

    private double _defaultAmount;
    /// <summary>
    /// Starts at 1, not 0, since it multiplies the result and a zero would wipe out the other
    /// inputs.
    /// </summary>
    private double _slowdown = DefaultModifierAmount;
    private double _speedup;
    private double _rage;
    private double _form;
    private double _scenario;
    private double _perk;
    private double _aura;
    private double _twin;
    private double _weaponStacking;

    /// <summary>Raised with the old and the new amount.</summary>
    public event Action<double, double>? AmountChanged;

    public double Amount { get; private set; }

    public void SetDefaultAmount(double value) => SetInput(ref _defaultAmount, value);
    public void SetSlowdownEffectModifier(double value) => SetInput(ref _slowdown, value);
    public void ResetSlowdownModifier() => SetSlowdownEffectModifier(DefaultModifierAmount);
    public void SetSpeedupEffectModifier(double value) => SetInput(ref _speedup, value);
    public void ResetSpeedupModifier() => SetSpeedupEffectModifier(0);
    public void SetRageEffectModifier(double value) => SetInput(ref _rage, value);
    public void ResetRageModifier() => SetRageEffectModifier(0);
    public void SetFormModifier(double value) => SetInput(ref _form, value);
    public void ResetFormModifier() => SetFormModifier(0);
    public void SetModifierFromScenario(double value) => SetInput(ref _scenario, value);
    public void ResetModifierFromScenario() => SetModifierFromScenario(0);
    public void SetModifierFromPerkAttackSpeed(double value) => SetInput(ref _perk, value);
    public void ResetModifierFromPerkAttackSpeed() => SetModifierFromPerkAttackSpeed(0);
    public void SetModifierFromPerkAuraAttackSpeed(double value) => SetInput(ref _aura, value);
    public void ResetModifierFromPerkAuraAttackSpeed() => SetModifierFromPerkAuraAttackSpeed(0);
    public void SetModifierFromPerkTwinAttackSpeed(double value) => SetInput(ref _twin, value);
    public void ResetModifierFromPerkTwinAttackSpeed() => SetModifierFromPerkTwinAttackSpeed(0);
    public void SetModifierFromWeaponStacking(double value) => SetInput(ref _weaponStacking, value);
    public void ResetModifierFromWeaponStacking() => SetModifierFromWeaponStacking(0);

    public override void UpdateAmount()
    {
        var old = Amount;
        // Bonuses add to each other before they scale the slowed default. With a default of 1,
        // slowdown 0.5, speedup 0.2 and rage 0.3 this gives 1.5 * 0.5 = 0.75.
        Amount = (_speedup + 1 + _rage + _form + _scenario + _perk + _aura + _twin + _weaponStacking) * (_defaultAmount * _slowdown);
        // Amount is already replaced here, so a handler that reads it sees the new value.
        if (Math.Abs(Amount - old) > float.Epsilon)
            AmountChanged?.Invoke(old, Amount);
    }
}
