/*
 * Tracks current hit points, kept in the data object, against a maximum computed from level, rank,
 * perks, equipment, food and effects. Most setters only recompute the maximum, while aura, status
 * effect and food setters also rescale the current amount to keep its share. Changes of the amount
 * go through Set, which clamps and raises AmountChanged. While a character is built, its modifiers
 * are applied first and EnableCapAfterAllModifiersApplied is called last; before that, recomputing
 * neither lowers nor rescales the amount.
 */
using System.Numerics;
using Murvel.Shared.Data;

namespace Murvel.Model.Characters;

/// <summary>Hit points and their maximum. It has no notion of death: the owner listens to <see cref="AmountChanged"/>.</summary>
public sealed class HealthStatModel : ComputedStatModel, IFoodBoostedStat
{
    public const string StatId = "health";

    private const float WarningPercent = 0.2f;

    private readonly HealthStatData _data;
    private int _maxAmountDefault = 1;
    private int _previewIncrement;
    private float _previewModifier;
    private List<DynamicModifier>? _incrementsFromEquip;
    private List<DynamicModifier>? _modifiersFromEquip;
    private float _modifierFromHpPerk;
    private float _modifierFromAuraHpPerk;
    private float _modifierFromDefenceSlot;
    /// <summary>
    /// A factor, so its neutral value is 1, unlike the additive modifiers.
    /// </summary>
    private float _multiplierFromStatusEffect = 1;
    /// <summary>
    /// Sum of the fractions of hit points cut off by AdjustNormalizedAmount and not yet paid back.
    /// </summary>
    private float _lostInConversion;
    private int _level;
    private int _partialSumLevel;
    private float _bonusPerRank;
    private int _rank;
    private bool _isCapped;
    private int _maxHealthPerLevel;
    private float _maxHealthPowLevel;

    public HealthStatModel(HealthStatData data)
    {
        _data = data;

        // Status effects are not saved, so nothing would ever take back a multiplier that an older save holds.
        data.MaxHealthMultiplierFromStatusEffect = 0;
    }

    public event Action? MaximumChanged;

    /// <summary>Raised with the old and the new amount.</summary>
    public event Action<int, int>? AmountChanged;

    public string Id => StatId;
    public int Maximum { get; private set; } = 1;
    public int Amount => _data.Amount;

    /// <summary>From 0 to 1. The last hit point, at which a pet is wounded, counts as none.</summary>
    public float Percent => Maximum < 1 || Amount < 2 ? 0 : (float)Amount / Maximum;

    public bool IsWarning => Percent <= WarningPercent;
    public int DamagedHealth => Maximum - Amount;

    /// <summary>This individual's spread of the maximum, in percent.</summary>
    public int HpFluct => _data.Fluct;

    public int TemporaryIncrementFromFood => _data.TemporaryIncrementFromFood;

    /// <summary>True while a change of the amount is neither damage nor healing, so that markers don't show it.</summary>
    public bool IsUpdatingHealthMaximum { get; private set; }

    public void Set(int value)
    {
        var old = Amount;
        // The upper bound is kept at 0 or more because Math.Clamp throws if the maximum is below
        // the minimum.
        _data.Amount = Math.Clamp(value, 0, Math.Max(Maximum, 0));
        if (Amount != old)
            AmountChanged?.Invoke(old, Amount);
    }

    public void Hit(int damage) => Set(Amount - damage);
    public void Heal(int amount) => Set(Amount + amount);
    public void Kill() => Set(Amount - Maximum);

    public void FullHeal(bool notify)
    {
        // The flag must be up while Set runs, as handlers are called inside it and can read it to
        // tell a silent change from healing.
        IsUpdatingHealthMaximum = !notify;
        Set(Maximum);
        IsUpdatingHealthMaximum = false;
    }

    public void SetMaximumDefault(int value) => SetInput(ref _maxAmountDefault, value);
    public void SetMaxHealthPerLevel(int value) => SetInput(ref _maxHealthPerLevel, value);
    public void SetMaxHealthPowLevel(float value) => SetInput(ref _maxHealthPowLevel, value);
    public void SetLevel(int level) => SetInput(ref _level, level);
    public void SetPartialSumLevel(int level) => SetInput(ref _partialSumLevel, level);
    public void SetBonusPerRank(float percent) => SetInput(ref _bonusPerRank, percent);
    public void SetRank(int rank) => SetInput(ref _rank, rank);
    public void SetHealthModifierFromHpPerk(float value) => SetInput(ref _modifierFromHpPerk, value);
    public void SetHealthModifierFromHpFluct(int percent) => SetInput(ref _data.Fluct, percent);
    public void SetHealthModifierFromDefenceSlot(float value) => SetInput(ref _modifierFromDefenceSlot, value);
    public void SetHealthModifierFromEquip(object owner, float value) => SetModifier(ref _modifiersFromEquip, owner, value);
    public void ResetHealthModifierFromEquip(object owner) => ResetModifier(ref _modifiersFromEquip, owner);
    public void SetHealthIncrementFromEquip(object owner, int value) => SetValue(ref _incrementsFromEquip, owner, value);
    public void ResetHealthIncrementFromEquip(object owner) => ResetModifier(ref _incrementsFromEquip, owner);

    /// <summary>For previews of a base defender, on a stat that belongs to no character.</summary>
    public void SetHealthModifierForViewFakeDontUseForLogicPlease(float value) => SetInput(ref _previewModifier, value);

    /// <inheritdoc cref="SetHealthModifierForViewFakeDontUseForLogicPlease"/>
    public void SetHealthIncrementForViewFakeDontUseForLogicPlease(int value) => SetInput(ref _previewIncrement, value);

    public void SetHealthModifierFromAuraHpPerk(float value) => SetKeepingPercent(ref _modifierFromAuraHpPerk, value);
    public void ResetHealthModifierFromAuraHpPerk() => SetHealthModifierFromAuraHpPerk(0);
    public void SetMaxHealthMultiplierFromStatusEffect(float value) => SetKeepingPercent(ref _multiplierFromStatusEffect, value);
    public void ResetMaxHealthMultiplierFromStatusEffect() => SetMaxHealthMultiplierFromStatusEffect(1);
    /// <summary>
    /// The cast comes before the comparison in SetKeepingPercent, so a change from 5.2 to 5.8 does
    /// nothing.
    /// </summary>
    public void SetPermanentIncrementFromFood(float value) => SetKeepingPercent(ref _data.PermanentIncrementFromFood, (int)value);
    public void SetTemporaryIncrementFromFood(float value) => SetKeepingPercent(ref _data.TemporaryIncrementFromFood, (int)value);

    /// <summary>Until this is called the saved amount may exceed the maximum, which is still rising while a character is built.</summary>
    public void EnableCapAfterAllModifiersApplied() => SetInput(ref _isCapped, true);

    public override void UpdateAmount() => UpdateMaximum();

    public void UpdateMaximum()
    {
        var old = Maximum;
        Maximum = (int)CalculateMaximum();
        if (Maximum != old)
            MaximumChanged?.Invoke();
        // MaximumChanged has been raised by now, so its handlers can still see the amount from
        // before this cut.
        if (_isCapped && Amount > Maximum)
            SetSilently(Maximum);
    }

    /// <summary>Restores a share of the maximum. Fractions are carried over, so that repeated adjustments don't drain health.</summary>
    public void AdjustNormalizedAmount(float fraction)
    {
        // Written as a negation so that NaN, which 0 / 0 produces, is rejected too. A fraction of
        // 0 also stops here, so a character without health isn't brought back by the minimum of 1
        // below.
        if (!(fraction > 0) || !_isCapped)
            return;

        var target = Math.Clamp(Maximum * fraction, 1, Math.Max(Maximum, 1));
        var whole = (int)target;
        // With a maximum of 15 and a fraction of 0.5 the target is 7.5. Two calls give 7 and carry
        // 0.5, then 1; the third carries 1.5, so it gives 8 and keeps 0.5.
        _lostInConversion += target - whole;
        if (_lostInConversion > 1)
        {
            whole++;
            _lostInConversion--;
        }

        SetSilently(whole);
    }

    private double CalculateMaximum()
    {
        double leveled = _maxAmountDefault;
        if (_maxHealthPowLevel != 0)
            leveled = Math.Pow(_maxHealthPowLevel + 1, _level) * leveled;

        var levelBonus = BattleSystemFormulas.CalculatePartialSumHealthBonus(_partialSumLevel);
        // Percentage modifiers are added together, not compounded. The spread is stored in whole
        // percent, hence the 0.01.
        var modifier = DynamicModifier.SumModifiers(
            _modifiersFromEquip, _modifierFromHpPerk + _previewModifier + _modifierFromAuraHpPerk + _data.Fluct * 0.01f);
        var increment = _data.TemporaryIncrementFromFood + _previewIncrement + DynamicModifier.SumValues(_incrementsFromEquip)
            + _data.PermanentIncrementFromFood;
        var own = leveled + _maxHealthPerLevel * _level + levelBonus + leveled * (_rank - 1) * _bonusPerRank / 100;
        // Flat increments skip the percentage modifiers but are scaled by the defence slot and the
        // status effect. With own 100, modifier 0.2, increment 10, slot 0.1 and multiplier 2 this
        // is (120 + 10) * 1.1 * 2 = 286.
        return (own * (modifier + 1) + increment) * (_modifierFromDefenceSlot + 1) * _multiplierFromStatusEffect;
    }

    private void SetKeepingPercent<T>(ref T input, T value)
        where T : INumber<T>
    {
        // An unchanged input returns early, so setting it again causes no rounding of the amount.
        if (CharacterMath.Approximately(float.CreateTruncating(input), float.CreateTruncating(value)))
            return;

        // Must be taken before SetInput, which changes Maximum and may cut the amount. At 150 of
        // 200, a maximum falling to 100 first cuts the amount to 100, then the saved 0.75 sets it
        // to 75.
        var fraction = (float)Amount / Maximum;
        SetInput(ref input, value);
        AdjustNormalizedAmount(fraction);
    }

    private void SetSilently(int value)
    {
        // AmountChanged is still raised; only the flag marks the change as neither damage nor
        // healing.
        IsUpdatingHealthMaximum = true;
        Set(value);
        IsUpdatingHealthMaximum = false;
    }
}
