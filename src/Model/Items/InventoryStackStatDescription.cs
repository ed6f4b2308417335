using System.Globalization;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;
using MarsagliaXorshift128 = Murvel.Shared.Randomness.MarsagliaXorshift128;

namespace Murvel.Model.Items;

/// <summary>
/// One stat of one item type. Two numbers describe an item's spread of it: the modifier m, by which the stat is 1 + m times
/// its base value, and the saved fluctuation, which is m scaled to lie between -1 and 1.
/// </summary>
public sealed class InventoryStackStatDescription : Description
{
    /// <summary>For how many levels beyond its table a stat may grow.</summary>
    private const int LevelCap = 1000;

    private const float MaxItemLevel = 100500;

    private readonly List<(int Level, float Value)> _levels = [];

    public InventoryStackStatDescription(string id, RawNode node)
        : base(id)
    {
        Default = node.GetFloat("default");
        Min = node.GetFloat("min", Default);
        Max = node.GetFloat("max", Default);
        PerLevel = node.GetFloat("per_level");
        PerLevelAfterMax = node.GetFloat("per_level_after_max");

        FluctMin = node.GetFloat("fluct_min");
        FluctMax = node.GetFloat("fluct_max");
        FluctM = (FluctMin + FluctMax) / 2;
        FluctS = (FluctMax - FluctMin) / 2;
        HasFluct = !AreClose(FluctS, 0);
        if (!HasFluct && !AreClose(FluctM, 0))
        {
            DevelopmentBuild.Error($"References: loss of flucts range definition for stat '{id}' of stack 'lack of context' "
                + $"with fluct min-max: {FluctMin.ToStringLookup(5)}-{FluctMax.ToStringLookup(5)}");
        }

        foreach (string key in node.Keys.Where(IsDigits))
            _levels.Add((int.Parse(key, CultureInfo.InvariantCulture), node.GetFloat(key)));
        if (!HasByLevel)
            return;

        Default = 0;
        Min = Math.Min(0, _levels.Min(row => row.Value));
        Max = Math.Max(0, _levels.Max(row => row.Value) + PerLevelAfterMax * LevelCap);
        MaxLevel = _levels.Max(row => row.Level);
    }

    private InventoryStackStatDescription(string id, float min, float max)
        : base(id) => (Min, Max) = (min, max);

    public float Default { get; }
    public float Min { get; }
    public float Max { get; }

    /// <summary>Growth with the item's level, for a stat without a level table.</summary>
    public float PerLevel { get; }

    /// <summary>Growth beyond the last level of the table.</summary>
    public float PerLevelAfterMax { get; }

    public int MaxLevel { get; }
    public float FluctMin { get; }
    public float FluctMax { get; }

    /// <summary>The centre of the modifier's range.</summary>
    public float FluctM { get; }

    /// <summary>Half the width of the modifier's range.</summary>
    public float FluctS { get; }

    public bool HasFluct { get; }
    public bool HasByLevel => _levels.Count > 0;
    public bool IsMutable => !AreClose(Min, Max);

    public static bool IsDigits(string s) => s.Length > 0 && s.All(char.IsAsciiDigit);

    public float GetFluctModifier(float fluct) => HasFluct ? FluctM + FluctS * fluct : 0;

    public float GetFluct(float fluctModifier) => HasFluct ? (fluctModifier - FluctM) / FluctS : 0;

    public float GetLevelValue(int level)
    {
        if (!HasByLevel)
            return Default + PerLevel * level;

        for (int i = 0; i < _levels.Count - 1; i++)
        {
            if (level < _levels[i].Level)
                return 0;
            if (level < _levels[i + 1].Level)
                return _levels[i].Value;
        }

        var last = _levels[^1];
        return PerLevelAfterMax * (level - last.Level) + last.Value;
    }

    public float GetClampedLevelValue(int level, float fluct) => Clamp(GetLevelValue(level)) * SpreadFactor(fluct);

    /// <summary>The worst that crafting can give.</summary>
    public float GetClampedLevelValueMin(int level) => GetClampedLevelValue(level, -1);

    /// <summary>The best that crafting can give.</summary>
    public float GetClampedLevelValueMax(int level) => GetClampedLevelValue(level, 1);

    public float GetClampedValueWithFluct(float value, float fluct)
    {
        float factor = SpreadFactor(fluct);
        return Clamp(value, Min * factor, Max * factor);
    }

    /// <summary>Draws the modifier of a new item.</summary>
    /// <param name="sigmas">How many standard deviations lie between the centre of the range and its ends.</param>
    /// <param name="bias">Moves the mean from the centre (0) to the worst (-1) or the best (1).</param>
    public float GenerateFluctModifierGauss(MarsagliaXorshift128 random, double sigmas, double bias)
    {
        float mean = (float)MarsagliaXorshift128.CalculateBiasedMean(FluctMin, FluctMax, bias);
        float sigma = (float)MarsagliaXorshift128.CalculateGaussSigma(FluctMin, FluctMax, sigmas);
        return Clamp(random.Gauss(mean, sigma), FluctMin, FluctMax);
    }

    /// <summary>The level that an item with changing stats has even if its record doesn't list one.</summary>
    internal static InventoryStackStatDescription CreateItemLevel(int min) =>
        new(InventoryStackStatsDescription.ItemLevelStat, min, MaxItemLevel);

    internal float Clamp(float value) => Clamp(value, Min, Max);

    internal bool IsDefault(float value) => AreClose(value, Default);

    private float SpreadFactor(float fluct) => HasFluct ? 1 + FluctM + FluctS * fluct : 1;

    // Math.Clamp throws when the bounds cross, as a saved fluctuation far out of its range can make them.
    private static float Clamp(float value, float min, float max) => value < min ? min : value > max ? max : value;

    private static bool AreClose(float a, float b) =>
        Math.Abs(a - b) < Math.Max(1e-6f * Math.Max(Math.Abs(a), Math.Abs(b)), 8 * float.Epsilon);
}
