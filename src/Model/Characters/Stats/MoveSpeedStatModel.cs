namespace Murvel.Model.Characters;

/// <summary>Metres per second: the design speed times a factor of slow-downs, which multiply, and one of speed-ups, which add.</summary>
public sealed class MoveSpeedStatModel : ComputedStatModel, IFoodBoostedStat
{
    public const double DefaultModifierAmount = 1;

    private double _defaultAmount;
    private int _level;
    private double _amountPerLevel;

    private double _cold = DefaultModifierAmount;
    private double _dragbox = DefaultModifierAmount;
    private double _stealth = DefaultModifierAmount;
    private double _slowdown = DefaultModifierAmount;
    private double _perkSlowdown = DefaultModifierAmount;
    private double _coldSlowdown = DefaultModifierAmount;
    private double _coldTrail = DefaultModifierAmount;
    private double _waterPressureLimit = DefaultModifierAmount;

    private double _perk;
    private double _aura;
    private double _speedup;
    private double _scenario;
    private double _rage;
    private double _form;
    private double _permanentFood;
    private double _temporaryFood;
    private double _defenceSlot;
    private double _equip;
    private double _spiritCave;
    private double _cheats;

    /// <summary>Raised with the old and the new amount.</summary>
    public event Action<double, double>? AmountChanged;

    public double Amount { get; private set; }

    public void SetDefaultAmount(double value) => SetInput(ref _defaultAmount, value);

    public void SetLevel(int level, double amountPerLevel)
    {
        _level = level;
        SetInput(ref _amountPerLevel, amountPerLevel);
    }

    public void SetColdModifier(double value) => SetInput(ref _cold, value);
    public void SetDragboxModifier(double value) => SetInput(ref _dragbox, value);
    public void ResetDragboxModifier() => SetDragboxModifier(DefaultModifierAmount);
    public void SetStealthModifier(double value) => SetInput(ref _stealth, value);
    public void ResetStealthModifier() => SetStealthModifier(DefaultModifierAmount);
    public void SetSlowdownEffectModifier(double value) => SetInput(ref _slowdown, value);
    public void ResetSlowdownEffectModifier() => SetSlowdownEffectModifier(DefaultModifierAmount);
    public void SetPerkSlowdownEffectModifier(double value) => SetInput(ref _perkSlowdown, value);
    public void ResetPerkSlowdownEffectModifier() => SetPerkSlowdownEffectModifier(DefaultModifierAmount);
    public void SetColdSlowdownEffectModifier(double value) => SetInput(ref _coldSlowdown, value);
    public void ResetColdSlowdownEffectModifier() => SetColdSlowdownEffectModifier(DefaultModifierAmount);
    public void SetColdTrailDamageSlowdownEffectModifier(double value) => SetInput(ref _coldTrail, value);
    public void ResetColdTrailDamageSlowdownEffectModifier() => SetColdTrailDamageSlowdownEffectModifier(DefaultModifierAmount);
    public void SetWaterPressureLimit(double value) => SetInput(ref _waterPressureLimit, value);
    public void ResetWaterPressureLimit() => SetWaterPressureLimit(DefaultModifierAmount);

    public void SetMoveSpeedPerkModifier(double value) => SetInput(ref _perk, value);
    public void SetModifierFromPerkAuraMoveSpeed(double value) => SetInput(ref _aura, value);
    public void ResetModifierFromPerkAuraMoveSpeed() => SetModifierFromPerkAuraMoveSpeed(0);
    public void SetSpeedupEffectModifier(double value) => SetInput(ref _speedup, value);
    public void ResetSpeedupEffectModifier() => SetSpeedupEffectModifier(0);
    public void SetSpeedupEffectFromScenarioModifier(double value) => SetInput(ref _scenario, value);
    public void ResetSpeedupEffectFromScenarioModifier() => SetSpeedupEffectFromScenarioModifier(0);
    public void SetRageEffectModifier(double value) => SetInput(ref _rage, value);
    public void ResetRageEffectModifier() => SetRageEffectModifier(0);
    public void SetFormModifier(double value) => SetInput(ref _form, value);
    public void ResetFormModifier() => SetFormModifier(0);
    public void SetPermanentIncrementFromFood(float value) => SetInput(ref _permanentFood, value);
    public void SetTemporaryIncrementFromFood(float value) => SetInput(ref _temporaryFood, value);
    public void SetIncrementFromSpiritCaveAbilities(float value) => SetInput(ref _spiritCave, value);
    public void SetIncrementFromCheats(float value) => SetInput(ref _cheats, value);

    /// <summary>Accumulates: the source must later subtract exactly what it added.</summary>
    public void AddIncrementFromDefenceSlot(float value) => SetInput(ref _defenceSlot, _defenceSlot + value);

    /// <inheritdoc cref="AddIncrementFromDefenceSlot"/>
    public void AddIncrementFromEquip(float value) => SetInput(ref _equip, _equip + value);

    /// <summary>Of cold, dragging and sneaking only the strongest counts.</summary>
    public double GetStatusSlowdownModifier() => Math.Min(_cold, Math.Min(_dragbox, _stealth));

    /// <summary>The part of the slow-down that the walking animations already show.</summary>
    public double GetModifierBuiltInAnimation() => GetStatusSlowdownModifier();

    public double GetSlowdownModifier() =>
        Math.Min(GetStatusSlowdownModifier() * _slowdown * _perkSlowdown * _coldSlowdown * _coldTrail, _waterPressureLimit);

    public double GetSpeedupModifier() =>
        _perk + 1 + _aura + _speedup + _scenario + _rage + _form + _permanentFood + _temporaryFood + _defenceSlot + _equip + _spiritCave
        + _cheats;

    public double GetModifierTotal() => GetSlowdownModifier() * GetSpeedupModifier();

    public override void UpdateAmount()
    {
        var old = Amount;
        Amount = GetModifierTotal() * (_defaultAmount + _amountPerLevel * _level);
        if (Math.Abs(Amount - old) > float.Epsilon)
            AmountChanged?.Invoke(old, Amount);
    }
}
