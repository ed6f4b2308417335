using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Items;

/// <summary>The persistent inventories by the keys that their users choose.</summary>
public sealed class PersistentInventoriesModel(Dictionary<string, PersistentInventoriesData> data, World world)
{
    private readonly Dictionary<string, PersistentInventories> _persistentInventories =
        data.ToDictionary(pair => pair.Key, pair => new PersistentInventories(pair.Value, world));

    /// <summary>New inventories have no part yet.</summary>
    public IInventories GetOrCreateInventories(string key, out bool created)
    {
        created = !_persistentInventories.ContainsKey(key);
        if (created)
            _persistentInventories[key] = new PersistentInventories(data.GetOrCreate(key), world);
        return _persistentInventories[key].Inventories;
    }

    /// <summary>Gives the inventories this layout unless they have cells already.</summary>
    public IInventories GetOrCreateInventories(string key, InventoryDescription layout)
    {
        var inventories = GetOrCreateInventories(key, out _);
        if (inventories.CellsCount() == 0)
            inventories.AddInventory(null, layout);
        return inventories;
    }

    public IInventories? TryGetInventories(string key) => _persistentInventories.GetValueOrDefault(key)?.Inventories;
}
