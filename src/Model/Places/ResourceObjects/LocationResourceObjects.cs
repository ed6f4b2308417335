/*
 * Keeps the saved entries of a location in step with their models, which are held both by instance
 * id and by slot. The constructor restores models from the save; later ones come through
 * CreateResourceObject or PlaceObjectToLocation, and RemoveResourceObjectFromLocation takes an
 * object out of the data, the index and the slots together. The order of steps in placing and
 * removing lets listeners of both events find the object registered.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;
using Murvel.Shared.Collections;
using Murvel.Shared.Data;

namespace Murvel.Model.Places;

/// <summary>The resource objects of one location. Each keeps its slot for life, so that the scene can index them.</summary>
public sealed class LocationResourceObjects
{
    private readonly Dictionary<string, ResourceObjectModel> _items = [];
    private readonly FixedIndexList<ResourceObjectModel> _slots = new(blockAllocate: 50, additionalFactor: 0.3f);
    private readonly LocationObjectsData _data;
    private readonly LocationModel _location;
    private readonly World _world;

    /// <summary>Entries of kinds that the design data lacks stay in the save, without a model.</summary>
    public LocationResourceObjects(LocationObjectsData data, LocationModel location, World world)
    {
        _data = data;
        _location = location;
        _world = world;
        // Goes over a copy, because used-up entries are removed from the same collection inside
        // the loop.
        foreach ((string id, var entry) in data.Objects.ToList())
        {
            if (!world.References.ResourceObjects.TryGetValue(entry.DescriptionId ?? "", out var description)
                || entry.Item is not ResourceObjectData record)
                continue;

            // Calls Add rather than PlaceObjectToLocation, which would refuse the id as a
            // duplicate, since the entry is already in the data. OnCreated is therefore not raised
            // for restored objects.
            if (description.GetDurability(record.DurabilityInv) > 0)
                Add(new ResourceObjectModel(description, id, record, location, world));
            else
                data.Objects.Remove(id);
        }
    }

    public event Action<ResourceObjectModel>? OnCreated;
    public event Action<ResourceObjectModel>? OnPreRemoved;

    public int Count => _items.Count;

    /// <summary>Free slots are null.</summary>
    public ReadOnlySpan<ResourceObjectModel?> AsSpan() => _slots.AsSpan();

    public List<ResourceObjectModel> ToList() => _slots.AllToListAlloc();

    public bool TryGetResourceObjectByInstanceId(string? instanceId, [NotNullWhen(true)] out ResourceObjectModel? resourceObject) =>
        _items.TryGetValue(instanceId ?? "", out resourceObject);

    [return: NotNullIfNotNull(nameof(settings))]
    public ResourceObjectModel? CreateResourceObject(ResourceObjectSettings? settings)
    {
        if (settings is null)
            return null;
        // An object from the live pool is returned as it is; the id, Init and placing below apply
        // only to a new one.
        if (settings.UseLivePoolTemplateObject && _location.Live is { } live && live.Pool.TrySpawnFromPool(settings, out var pooled))
            return pooled;

        string instanceId = settings.InstanceId ?? _world.WorldObjectSystem.GenerateInstanceId();
        var resourceObject = new ResourceObjectModel(settings.Description, instanceId, new ResourceObjectData(), _location, _world);
        resourceObject.Init(settings);
        // Without this flag the caller gets an object that is in neither the data nor a slot until
        // it is passed to PlaceObjectToLocation.
        if (settings.InitialPlaceToLocation)
            PlaceObjectToLocation(resourceObject);
        return resourceObject;
    }

    public void PlaceObjectToLocation(ResourceObjectModel resourceObject)
    {
        // Comes first, so that a duplicate id throws before the index or the slots have changed.
        if (!_data.Objects.TryAdd(resourceObject.InstanceId, resourceObject.CreateLocationObjectItemData()))
            throw new InvalidOperationException($"location object {resourceObject.InstanceId} already in collection");
        Add(resourceObject);
        OnCreated?.Invoke(resourceObject);
    }

    /// <summary>Others go through <see cref="LocationModel.RemoveLocationObject"/>, which also tells the live pool.</summary>
    public void RemoveResourceObjectFromLocation(ResourceObjectModel resourceObject)
    {
        if (!_items.ContainsKey(resourceObject.InstanceId))
            return;

        // Listeners run while the object can still be looked up by id and has its slot.
        OnPreRemoved?.Invoke(resourceObject);
        resourceObject.RemoveFromLocation();
        // The slot has to be freed before the index is set to -1, as that index is what names it.
        _slots.Remove(resourceObject.LocationCollectionListIndex);
        resourceObject.SetLocationCollectionListIndex(-1);
        _items.Remove(resourceObject.InstanceId);
        _data.Objects.Remove(resourceObject.InstanceId);
    }

    public void PlaceToWorld(LocationModel location)
    {
        foreach (var resourceObject in AsSpan())
            resourceObject?.PlaceToWorld(location);
    }

    public void ClearExpired()
    {
        foreach (var resourceObject in AsSpan())
        {
            // Free slots fail the pattern, and so does a lifetime of 0. With a Ts of 1000 and a
            // lifetime of 60, the object stays at 1060 and is removed once Now is past that.
            if (resourceObject is { Description.ExpireTime: not 0 and var lifetime } && _world.TsNow.Now > resourceObject.Ts + lifetime)
                _location.RemoveLocationObject(resourceObject);
        }
    }

    private void Add(ResourceObjectModel resourceObject)
    {
        _items.Add(resourceObject.InstanceId, resourceObject);
        resourceObject.SetLocationCollectionListIndex(_slots.Add(resourceObject));
    }
}
