/*
 * Decides whether auto mode may touch an item, from ignore lists that live in the save. The
 * constructor maps the items of the design's groups to their type and tier, and IsStackEnabled
 * then needs both to be enabled. The switch methods edit the lists. Without VIP the lists are kept
 * but have no effect.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Places;

/// <summary>The types and tiers of items that auto mode leaves alone. The filters work only while the player is a VIP.</summary>
public sealed class AutoUseSettingsModel
{
    private readonly AutoUseSettingsData _data;
    private readonly World _world;
    private readonly Dictionary<string, (string TypeId, int Tier)> _cache = [];

    public AutoUseSettingsModel(AutoUseSettingsData data, World world)
    {
        _data = data;
        _world = world;
        var types = world.References.AutoUseSettingsDescription.Types;
        // Types gone from the design would otherwise still count in IsAnyStackFiltered.
        data.IgnoreTypes.RemoveAll(id => !types.ContainsKey(id));
        foreach (var type in types.Values)
        {
            foreach (var stackId in type.StackIds)
                _cache[stackId] = (type.Id, world.References.InventoryStacks[stackId].Tier);
        }
    }

    /// <summary>The player may choose.</summary>
    public bool IsFiltering => _world.Player.Vips.Global.IsActive;

    public bool IsAnyStackFiltered() => IsFiltering && _data.IgnoreTypes.Count + _data.IgnoreTiers.Count > 0;

    /// <summary>
    /// An item in no type is enabled whatever its tier.
    /// </summary>
    public bool IsStackEnabled(string stackId) =>
        !_cache.TryGetValue(stackId, out var item) || (IsTypeEnabled(item.TypeId) && IsTierEnabled(item.Tier));

    public bool IsTypeEnabled(string id) => !IsFiltering || !_data.IgnoreTypes.Contains(id);
    public bool IsTierEnabled(int tier) => !IsFiltering || !_data.IgnoreTiers.Contains(tier);
    public void SwitchTypeEnabled(string id) => Switch(_data.IgnoreTypes, id, IsTypeEnabled(id));
    public void SwitchTierEnabled(int tier) => Switch(_data.IgnoreTiers, tier, IsTierEnabled(tier));

    private static void Switch<T>(List<T> ignored, T entry, bool isEnabled)
    {
        // Removing first keeps an entry from being listed twice. While the filters work, switching
        // an enabled type adds it here, and a second switch takes it out again.
        ignored.RemoveAll(other => Equals(other, entry));
        if (isEnabled)
            ignored.Add(entry);
    }
}
