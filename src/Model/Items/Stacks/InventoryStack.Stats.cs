/*
 * Reads a stack's stats and writes changes to its saved record. GetStat starts from GetOwnStat,
 * which joins the item type's value for the level with what the record holds, and adds the same
 * stat of each augmentation. Writes go through SaveStat or SetFluct and are then passed on to
 * subclasses by OnStatChanged. The constructor calls ValidateSavedStats, which cleans the record
 * without such notices.
 */
using static Murvel.Model.Items.InventoryStackStatsDescription;

namespace Murvel.Model.Items;

public abstract partial class InventoryStack<T>
{
    public int GetLevel() => (int)GetStat(ItemLevelStat);

    public void SetLevel(int level) => SetStat(ItemLevelStat, level);

    public float GetStat(string statId)
    {
        float value = GetOwnStat(statId);
        // An augmentation may have a level of its own, which must not raise the level of the item
        // that carries it.
        if (statId == ItemLevelStat)
            return value;

        foreach (var augmentation in _augmentations)
            value += augmentation.GetStat(statId);
        return value;
    }

    public void SetStat(string statId, float value)
    {
        if (SaveStat(statId, value))
            OnStatChanged(statId);
    }

    public bool HasStat(string statId)
    {
        foreach (var augmentation in _augmentations)
        {
            if (augmentation.HasStat(statId))
                return true;
        }

        return Description.Stats.ContainsKey(statId);
    }

    public List<string> GetStats()
    {
        List<string> ids = [.. Description.Stats.Keys];
        foreach (string statId in _augmentations.SelectMany(augmentation => augmentation.GetStats()))
        {
            if (statId != ItemLevelStat && !ids.Contains(statId))
                ids.Add(statId);
        }

        return ids;
    }

    public bool HasFluct(string statId) => FindStat(statId) is { HasFluct: true };

    public float GetFluct(string statId) => HasFluct(statId) ? _data.Flucts.GetValueOrDefault(statId) : 0;

    public void SetFluct(string statId, float fluct)
    {
        // A spread that the item type doesn't have is not stored, and a leftover entry for it goes
        // without a notice.
        if (!HasFluct(statId))
        {
            _data.Flucts.Remove(statId);
            return;
        }

        _data.Flucts[statId] = fluct;
        OnStatChanged(statId);
    }

    public float GetFluctModifier(string statId) => Description.GetFluctModifier(statId, _data.Flucts);

    /// <summary>
    /// The stat turns the bonus into a place in its spread. For an unknown stat 0 is passed on, and
    /// SetFluct then stores nothing.
    /// </summary>
    public void SetFluctModifier(string statId, float modifier) => SetFluct(statId, FindStat(statId)?.GetFluct(modifier) ?? 0);

    protected virtual void OnStatChanged(string statId)
    {
    }

    private InventoryStackStatDescription? FindStat(string statId) => Description.Stats.TryGetValue(statId, out var stat) ? stat : null;

    /// <summary>The value at the item's level, spread, plus what is saved for this stack.</summary>
    private float GetOwnStat(string statId)
    {
        if (FindStat(statId) is not { } stat)
            return 0;
        if (!stat.IsMutable && !stat.HasFluct)
            return stat.Default;

        float value = _data.Stats.GetValueOrDefault(statId);
        float fluct = _data.Flucts.GetValueOrDefault(statId);
        // The level is what the other stats are scaled by, so it takes no level value itself.
        if (statId != ItemLevelStat)
            value += stat.GetClampedLevelValue((int)_data.Stats.GetValueOrDefault(ItemLevelStat), fluct);
        return stat.GetClampedValueWithFluct(value, fluct);
    }

    /// <returns>Whether the stat can change.</returns>
    private bool SaveStat(string statId, float value)
    {
        if (FindStat(statId) is not { IsMutable: true } stat)
        {
            _data.Stats.Remove(statId);
            return false;
        }

        // Clamping comes before the comparison, so a value beyond the range that ends up at the
        // default is dropped as well.
        value = stat.Clamp(value);
        if (stat.IsDefault(value))
            _data.Stats.Remove(statId);
        else
            _data.Stats[statId] = value;
        return true;
    }

    /// <summary>Fits the record to the item type, which may have changed since it was saved.</summary>
    private void ValidateSavedStats()
    {
        // The loop walks a copy, because SaveStat removes and rewrites entries of the same
        // dictionary.
        foreach ((string statId, float value) in _data.Stats.ToArray())
            SaveStat(statId, value);
        foreach (string statId in _data.Flucts.Keys)
        {
            if (!HasFluct(statId))
                _data.Flucts.Remove(statId);
        }

        // Items with stats by level start at level 1, so a missing or zero level becomes 1. It is
        // written directly, as SaveStat could drop it again.
        if (Description.StatsDescription.HasStatsByLevel && _data.Stats.GetValueOrDefault(ItemLevelStat) == 0)
            _data.Stats[ItemLevelStat] = 1;
    }
}
