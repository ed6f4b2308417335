/*
 * Wraps the saved data of one ability and derives its state from the level: learned from 1,
 * upgraded from 2, complete at the description's maximum. Learn and Reset write to that data and
 * then raise OnLevelChanged, so listeners read the new level.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>An ability's level in the current run. At level 0 it changes nothing.</summary>
[TypeFamily(typeof(SpiritCaveAbilityData), typeof(SpiritCaveAbilityDescription), typeof(World))]
public abstract class SpiritCaveAbilityModel(SpiritCaveAbilityData data, SpiritCaveAbilityDescription description)
{
    public event Action? OnLevelChanged;

    public SpiritCaveAbilityDescription Description { get; } = description;
    public int Level => data.Level;
    public double LearnTs => data.LearnTs;
    public int UsesCount => data.UsesCount;
    public bool IsLearned => Level > 0;
    public bool IsUpgraded => Level > 1;
    public bool IsMaxLevel => Level >= Description.MaxLevel;
    public SpiritCaveAbilityRarity Rarity => Description.GetRarity(Level);

    public void Learn(double now)
    {
        if (IsMaxLevel)
            return;
        // Only the first level sets the time, so an upgrade does not move the ability in the order
        // of learning.
        if (++data.Level == 1)
            data.LearnTs = now;
        OnLevelChanged?.Invoke();
    }

    public void Reset()
    {
        // LearnTs stays as it was; the next first level overwrites it.
        data.Level = data.UsesCount = 0;
        OnLevelChanged?.Invoke();
    }

    public void Use() => data.UsesCount++;
}

/// <summary>An ability of one kind.</summary>
public abstract class SpiritCaveAbilityModel<TDescription>(SpiritCaveAbilityData data, TDescription description)
    : SpiritCaveAbilityModel(data, description)
    where TDescription : SpiritCaveAbilityDescription
{
    /// <summary>
    /// Hides the base property with the same object under its exact type, which spares subclasses a
    /// cast.
    /// </summary>
    public new TDescription Description { get; } = description;
}
