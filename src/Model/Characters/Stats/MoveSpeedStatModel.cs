/*
 * Combines the inputs of many sources into one speed. The setters write either a design value or
 * one slot of the slow-down or speed-up array, and UpdateAmount rebuilds Amount from all of them,
 * so it does not matter in which order different sources report. Slow-downs rest at 1 and
 * speed-ups at 0, and the Reset methods write those values back. The two private enums serve as
 * array indexes, so a new source needs a member there and a setter.
 */
namespace Murvel.Model.Characters;

/// <summary>Metres per second: the design speed times a factor of slow-downs, which multiply, and one of speed-ups, which add.</summary>
public sealed class MoveSpeedStatModel : ComputedStatModel, IFoodBoostedStat
{
    /// <summary>
    /// The neutral factor: a slow-down slot at 1 leaves the product unchanged, which is why the
    /// array is filled with it and not left at 0, where the character could not move.
    /// </summary>
    public const double DefaultModifierAmount = 1;

    private double _defaultAmount;
    private int _level;
    private double _amountPerLevel;

    /// <summary>Factors, which multiply.</summary>
    private readonly double[] _slowdowns = [.. Enumerable.Repeat(DefaultModifierAmount, Enum.GetValues<Slowdown>().Length)];

    /// <summary>Shares, which add.</summary>
    private readonly double[] _speedups = new double[Enum.GetValues<Speedup>().Length];

    /// <summary>Raised with the old and the new amount.</summary>
    public event Action<double, double>? AmountChanged;

    public double Amount { get; private set; }

    public void SetDefaultAmount(double value) => SetInput(ref _defaultAmount, value);

    public void SetLevel(int level, double amountPerLevel)
    {
        _level = level;
        SetInput(ref _amountPerLevel, amountPerLevel);
    }

    public void SetColdModifier(double value) => Set(Slowdown.Cold, value);
    public void SetDragboxModifier(double value) => Set(Slowdown.Dragbox, value);
    public void ResetDragboxModifier() => SetDragboxModifier(DefaultModifierAmount);
    public void SetStealthModifier(double value) => Set(Slowdown.Stealth, value);
    public void ResetStealthModifier() => SetStealthModifier(DefaultModifierAmount);
    public void SetSlowdownEffectModifier(double value) => Set(Slowdown.Effect, value);
    public void ResetSlowdownEffectModifier() => SetSlowdownEffectModifier(DefaultModifierAmount);
    public void SetPerkSlowdownEffectModifier(double value) => Set(Slowdown.Perk, value);
    public void ResetPerkSlowdownEffectModifier() => SetPerkSlowdownEffectModifier(DefaultModifierAmount);
    public void SetColdSlowdownEffectModifier(double value) => Set(Slowdown.ColdEffect, value);
    public void ResetColdSlowdownEffectModifier() => SetColdSlowdownEffectModifier(DefaultModifierAmount);
    public void SetColdTrailDamageSlowdownEffectModifier(double value) => Set(Slowdown.ColdTrail, value);
    public void ResetColdTrailDamageSlowdownEffectModifier() => SetColdTrailDamageSlowdownEffectModifier(DefaultModifierAmount);
    /// <summary>
    /// Unlike the other slow-downs this value is not multiplied in. It caps the finished product,
    /// so 1 means no limit as long as the product is not above 1.
    /// </summary>
    public void SetWaterPressureLimit(double value) => Set(Slowdown.WaterPressure, value);
    public void ResetWaterPressureLimit() => SetWaterPressureLimit(DefaultModifierAmount);

    /// <summary>
    /// From here on the values are shares added to 1, so 0.2 means 20 percent faster and 0 means no
    /// effect.
    /// </summary>
    public void SetMoveSpeedPerkModifier(double value) => Set(Speedup.Perk, value);
    public void SetModifierFromPerkAuraMoveSpeed(double value) => Set(Speedup.Aura, value);
    public void ResetModifierFromPerkAuraMoveSpeed() => SetModifierFromPerkAuraMoveSpeed(0);
    public void SetSpeedupEffectModifier(double value) => Set(Speedup.Effect, value);
    public void ResetSpeedupEffectModifier() => SetSpeedupEffectModifier(0);
    public void SetSpeedupEffectFromScenarioModifier(double value) => Set(Speedup.Scenario, value);
    public void ResetSpeedupEffectFromScenarioModifier() => SetSpeedupEffectFromScenarioModifier(0);
    public void SetRageEffectModifier(double value) => Set(Speedup.Rage, value);
    public void ResetRageEffectModifier() => SetRageEffectModifier(0);
    public void SetFormModifier(double value) => Set(Speedup.Form, value);
    public void ResetFormModifier() => SetFormModifier(0);
    public void SetPermanentIncrementFromFood(float value) => Set(Speedup.PermanentFood, value);
    public void SetTemporaryIncrementFromFood(float value) => Set(Speedup.TemporaryFood, value);
    public void SetIncrementFromSpiritCaveAbilities(float value) => Set(Speedup.SpiritCave, value);
    public void SetIncrementFromCheats(float value) => Set(Speedup.Cheats, value);

    /// <summary>Accumulates: the source must later subtract exactly what it added.</summary>
    public void AddIncrementFromDefenceSlot(float value) => Set(Speedup.DefenceSlot, _speedups[(int)Speedup.DefenceSlot] + value);

    /// <inheritdoc cref="AddIncrementFromDefenceSlot"/>
    public void AddIncrementFromEquip(float value) => Set(Speedup.Equip, _speedups[(int)Speedup.Equip] + value);

    /// <summary>Of cold, dragging and sneaking only the strongest counts.</summary>
    public double GetStatusSlowdownModifier() => Math.Min(_slowdowns[(int)Slowdown.Cold], Math.Min(_slowdowns[(int)Slowdown.Dragbox], _slowdowns[(int)Slowdown.Stealth]));

    /// <summary>The part of the slow-down that the walking animations already show.</summary>
    public double GetModifierBuiltInAnimation() => GetStatusSlowdownModifier();

    /// <summary>
    /// With cold 0.8, dragging 0.5 and sneaking 0.6 the status part is 0.5. An effect of 0.9 brings
    /// the product to 0.45, and a water pressure limit of 0.4 then lowers the result to 0.4, while
    /// a limit of 0.7 would leave 0.45.
    /// </summary>
    public double GetSlowdownModifier()
    {
        var product = GetStatusSlowdownModifier();
        // Runs over Effect, Perk, ColdEffect and ColdTrail by their position in the enum. A member
        // placed between them joins the product; one placed elsewhere is left out.
        for (var source = Slowdown.Effect; source <= Slowdown.ColdTrail; source++)
            product *= _slowdowns[(int)source];
        return Math.Min(product, _slowdowns[(int)Slowdown.WaterPressure]);
    }

    /// <summary>
    /// Speed-ups do not compound: shares of 0.2 and 0.1 give 1.3, not 1.32.
    /// </summary>
    public double GetSpeedupModifier()
    {
        var sum = _speedups[0] + 1;
        for (var i = 1; i < _speedups.Length; i++)
            sum += _speedups[i];
        return sum;
    }

    public double GetModifierTotal() => GetSlowdownModifier() * GetSpeedupModifier();

    /// <summary>
    /// The level bonus is added to the design speed before the factors apply. A default of 4 with
    /// 0.1 per level at level 10 gives 5; a slow-down of 0.5 and a speed-up of 1.2 turn that into
    /// 3.
    /// </summary>
    public override void UpdateAmount()
    {
        var old = Amount;
        Amount = GetModifierTotal() * (_defaultAmount + _amountPerLevel * _level);
        // Amount is already the new one when listeners run. A recalculation that ends at the same
        // speed stays silent.
        if (Math.Abs(Amount - old) > float.Epsilon)
            AmountChanged?.Invoke(old, Amount);
    }

    private void Set(Slowdown source, double value) => SetInput(ref _slowdowns[(int)source], value);

    private void Set(Speedup source, double value) => SetInput(ref _speedups[(int)source], value);

    /// <summary>The first three are alike: of them only the strongest counts. The last is a limit.</summary>
    private enum Slowdown
    {
        /// <summary>
        /// The numeric values index the array, whose length is the number of members, so they must
        /// run from 0 without gaps.
        /// </summary>
        Cold,
        Dragbox,
        Stealth,
        Effect,
        Perk,
        ColdEffect,
        ColdTrail,
        WaterPressure,
    }

    private enum Speedup
    {
        Perk,
        Aura,
        Effect,
        Scenario,
        Rage,
        Form,
        PermanentFood,
        TemporaryFood,
        DefenceSlot,
        Equip,
        SpiritCave,
        Cheats,
    }
}
