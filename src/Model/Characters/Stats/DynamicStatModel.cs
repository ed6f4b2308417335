/*
 * Computes a float stat from a default that grows by power of level, a rank bonus, a linear level
 * bonus and flat increments from food, equipment, effects, abilities and cheats. A setter stores
 * one input and recomputes at once, so listeners can see intermediate amounts while several inputs
 * are being set up. Equipment and status effect increments are kept per owner and must be reset
 * with the same owner object.
 */
namespace Murvel.Model.Characters;

/// <summary>
/// The general floating-point stat: a design value that grows with level and rank, plus flat increments. It is not clamped.
/// </summary>
public sealed class DynamicStatModel(string id, float defaultAmount = 0) : ComputedStatModel, IFoodBoostedStat
{
    private List<DynamicModifier>? _incrementFromEquip;
    private List<DynamicModifier>? _incrementFromStatusEffect;
    private float _permanentIncrementFromFood;
    private float _temporaryIncrementFromFood;
    private float _incrementFromSpiritCaveAbilities;
    private float _incrementFromCheats;
    private float _defaultAmount = defaultAmount;
    private int _perLevel;
    private float _powLevel;
    private int _level;
    private float _bonusPerRank;
    private int _rank;

    public event Action? AmountChanged;

    public string Id { get; } = id;
    /// <summary>
    /// Starts at the default, so a first recompute that yields the same number raises no event.
    /// </summary>
    public float Amount { get; private set; } = defaultAmount;

    public void SetDefaultAmount(float value) => SetInput(ref _defaultAmount, value);
    public void SetPerLevel(int value) => SetInput(ref _perLevel, value);
    public void SetPowLevel(float value) => SetInput(ref _powLevel, value);
    public void SetLevel(int level) => SetInput(ref _level, level);
    public void SetBonusPerRank(float percent) => SetInput(ref _bonusPerRank, percent);
    public void SetRank(int rank) => SetInput(ref _rank, rank);
    public void SetPermanentIncrementFromFood(float value) => SetInput(ref _permanentIncrementFromFood, value);
    public void SetTemporaryIncrementFromFood(float value) => SetInput(ref _temporaryIncrementFromFood, value);
    public void SetIncrementFromSpiritCaveAbilities(float value) => SetInput(ref _incrementFromSpiritCaveAbilities, value);
    public void SetIncrementFromCheats(float value) => SetInput(ref _incrementFromCheats, value);
    public void SetIncrementFromEquip(object owner, float value) => SetModifier(ref _incrementFromEquip, owner, value);
    public void ResetIncrementFromEquip(object owner) => ResetModifier(ref _incrementFromEquip, owner);
    public void SetIncrementFromStatusEffect(object owner, float value) => SetModifier(ref _incrementFromStatusEffect, owner, value);
    public void ResetIncrementFromStatusEffect(object owner) => ResetModifier(ref _incrementFromStatusEffect, owner);

    public override void UpdateAmount()
    {
        // A growth of 0 skips the power. Otherwise a default of 100 with growth 0.1 at level 2
        // becomes 100 * 1.1 * 1.1 = 121.
        var leveled = _powLevel == 0 ? _defaultAmount : _defaultAmount * MathF.Pow(_powLevel + 1, _level);
        // Only the rank bonus is cut to a whole number. With 121 leveled, 5 percent and rank 3,
        // 12.1 becomes 12.
        var rankBonus = (int)(_bonusPerRank * (leveled * (_rank - 1)) / 100);
        var amount = leveled + rankBonus + _perLevel * _level + _permanentIncrementFromFood + _temporaryIncrementFromFood
            + DynamicModifier.SumModifiers(_incrementFromEquip) + _incrementFromCheats
            + DynamicModifier.SumModifiers(_incrementFromStatusEffect) + _incrementFromSpiritCaveAbilities;
        // Exact comparison, so even a tiny change is stored and announced.
        if (amount == Amount)
            return;

        Amount = amount;
        AmountChanged?.Invoke();
    }
}
