/*
 * Keeps the loot objects of one location and makes new ones for it. The constructor rebuilds saved
 * objects around their own saved data and doesn't call Init, so their contents aren't generated a
 * second time. CreateLootObject first asks the location's live pool; otherwise it builds and fills
 * a new object and, if asked, places it.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Places;

/// <summary>The loot objects of a location. A saved one of a kind that the design lacks is left in the save, unloaded.</summary>
public sealed class LocationLootObjects : LocationObjectCollection<LootObjectModel>
{
    private readonly LocationModel _location;
    private readonly World _world;

    public LocationLootObjects(LocationObjectsData data, LocationModel location, World world)
        : base(data)
    {
        _location = location;
        _world = world;
        foreach (var (id, entry) in data.Objects)
        {
            if (world.References.LootObjects.TryGetValue(entry.DescriptionId ?? "", out var kind) && entry.Item is LootObjectData saved)
                Restore(new LootObjectModel(kind, id, saved, world));
        }
    }

    public LootObjectModel CreateLootObject(LootObjectSettings settings)
    {
        // A pooled object is returned as the pool hands it over: no id is generated and the steps
        // below are skipped.
        if (settings.UseLivePoolTemplateObject && _location.Live is { } live && live.Pool.TrySpawnFromPool(settings, out var pooled))
            return pooled;

        var id = settings.InstanceId ?? _world.WorldObjectSystem.GenerateInstanceId();
        var loot = new LootObjectModel(settings.Description, id, new LootObjectData(), _world);
        // Fills and positions the object before it joins the location.
        loot.Init(settings);
        if (settings.InitialPlaceToLocation)
            PlaceObjectToLocation(loot);
        return loot;
    }

    public void RemoveLootObjectFromLocation(LootObjectModel loot) => Remove(loot);

    public bool TryGetLootObjectByInstanceId(string? id, [NotNullWhen(true)] out LootObjectModel? loot) => TryGet(id, out loot);

    protected override LocationObjectItemData CreateItemData(LootObjectModel item) => item.CreateLocationObjectItemData();
}
