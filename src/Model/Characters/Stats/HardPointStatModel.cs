/*
 * Computes an integer attribute from invested points, level, rank and spread, then adds flat
 * increments from equipment, food, abilities and cheats. Invested points live in the data object
 * passed in, and the spread in separate strength data that must be attached before SetModFromFluct
 * is called. Setters of inputs recompute Amount at once and raise AmountChanged only when the
 * integer result differs.
 */
using Murvel.Shared.Data;

namespace Murvel.Model.Characters;

/// <summary>An integer attribute that points can be invested in: strength, stamina, dexterity or wisdom.</summary>
public sealed class HardPointStatModel(string id, HardPointStatData? data) : ComputedStatModel, IFoodBoostedStat
{
    /// <summary>
    /// Without supplied data a private object holds the points, so the stat also works for
    /// previews.
    /// </summary>
    private readonly HardPointStatData _data = data ?? new HardPointStatData();
    private StrengthStatData? _strengthData;
    private List<DynamicModifier>? _incrementFromEquip;
    private int _permanentIncrementFromFood;
    private int _temporaryIncrementFromFood;
    private int _incrementFromSpiritCaveAbilities;
    private int _incrementFromCheats;
    private int _defaultAmount;
    private int _perLevel;
    private float _powLevel;
    private int _level;
    private int _rank;
    private float _bonusPerRank;

    public event Action? AmountChanged;

    public string Id { get; } = id;
    public int Amount { get; private set; }
    public int HardPoints => _data.HardPoints;
    public int PointsFromFood => _permanentIncrementFromFood + _temporaryIncrementFromFood;

    /// <summary>This individual's spread in percent. Only strength has one.</summary>
    public int Fluct => _strengthData?.Fluct ?? 0;

    /// <summary>
    /// Invested points grow with level just like the default. For 5 points, default 15, growth 0.1,
    /// level 2, 3 per level, rank 3, 5 percent per rank and spread 10: 20 becomes 24.2, then 26.62,
    /// and the result is 26 + 6 + 2 = 34.
    /// </summary>
    public static int CalculateBaseAmount(
        int hardPoints, int defaultAmount, float powLevel, int level, int perLevel, int rank, float bonusPerRank, int fluctPercent)
    {
        float amount = hardPoints + defaultAmount;
        if (powLevel != 0)
            amount = MathF.Pow(powLevel + 1, level) * amount;

        amount = (fluctPercent / 100f + 1) * amount;
        // The base and the rank bonus are truncated separately, and the bonus uses the untruncated
        // amount. Merging the casts could change the result by one.
        return (int)amount + perLevel * level + (int)(amount * (rank - 1) * bonusPerRank / 100);
    }

    /// <summary>
    /// Only attaches the data. Its spread enters Amount at the next recompute.
    /// </summary>
    public void SetStrengthData(StrengthStatData strengthData) => _strengthData = strengthData;
    public void SetDefaultAmount(int value) => SetInput(ref _defaultAmount, value);
    public void SetPerLevel(int value) => SetInput(ref _perLevel, value);
    public void SetPowLevel(float value) => SetInput(ref _powLevel, value);
    public void SetLevel(int level) => SetInput(ref _level, level);
    public void SetRank(int rank) => SetInput(ref _rank, rank);
    public void SetBonusPerRank(float percent) => SetInput(ref _bonusPerRank, percent);
    /// <summary>
    /// The fraction is dropped, so 2.9 counts as 2.
    /// </summary>
    public void SetPermanentIncrementFromFood(float value) => SetInput(ref _permanentIncrementFromFood, (int)value);
    public void SetTemporaryIncrementFromFood(float value) => SetInput(ref _temporaryIncrementFromFood, (int)value);
    public void SetIncrementFromSpiritCaveAbilities(int value) => SetInput(ref _incrementFromSpiritCaveAbilities, value);
    public void SetIncrementFromCheats(int value) => SetInput(ref _incrementFromCheats, value);
    public void SetPermanentIncrementFromEquip(object owner, int value) => SetValue(ref _incrementFromEquip, owner, value);
    public void ResetPermanentIncrementFromEquip(object owner) => ResetModifier(ref _incrementFromEquip, owner);
    /// <summary>
    /// Writes through the reference into the data object, so whoever shares that object sees the
    /// new count.
    /// </summary>
    public void IncrementHardPoints() => SetInput(ref _data.HardPoints, HardPoints + 1);
    public void ResetHardPoints() => SetInput(ref _data.HardPoints, 0);

    public void SetModFromFluct(int percent)
    {
        var strength = _strengthData ?? throw new InvalidOperationException($"The stat '{Id}' has no spread.");
        SetInput(ref strength.Fluct, percent);
    }

    public override void UpdateAmount()
    {
        var amount = DynamicModifier.SumValues(_incrementFromEquip) + PointsFromFood + _incrementFromSpiritCaveAbilities
            + _incrementFromCheats
            + CalculateBaseAmount(HardPoints, _defaultAmount, _powLevel, _level, _perLevel, _rank, _bonusPerRank, Fluct);
        if (amount == Amount)
            return;

        Amount = amount;
        AmountChanged?.Invoke();
    }
}
