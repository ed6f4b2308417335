/*
 * Keeps the live crates of a location in step with the saved ones, under the same instance ids.
 * The constructor wraps saved entries without raising events; after that, CreateDragboxObject and
 * RemoveDragboxObject change both collections and then raise their event. A model shares its data
 * object with the save, so later moves need no extra step here.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Places;

/// <summary>The drag boxes of a location. A saved one of a kind that the design lacks is left in the save, unloaded.</summary>
public sealed class LocationDragboxObjects
{
    private readonly LocationObjectsData _data;
    private readonly World _world;
    private readonly OrderedDictionary<string, DragboxObjectModel> _items = [];

    public LocationDragboxObjects(LocationObjectsData data, World world)
    {
        _data = data;
        _world = world;
        foreach (var (id, entry) in data.Objects)
        {
            // An entry also needs crate data: one with another type of item is passed over, though
            // its kind is known.
            if (world.References.DragboxObjects.TryGetValue(entry.DescriptionId ?? "", out var kind)
                && entry.Item is DragboxObjectData saved)
                _items.Add(id, new DragboxObjectModel(kind, id, saved));
        }
    }

    public event Action<DragboxObjectModel>? OnCreated;

    public event Action<DragboxObjectModel>? OnRemoved;

    public int GetCount() => _items.Count;

    public IReadOnlyList<DragboxObjectModel> GetValues() => _items.Values;

    public bool TryGetDragBoxByInstanceId(string instanceId, [NotNullWhen(true)] out DragboxObjectModel? item) =>
        _items.TryGetValue(instanceId, out item);

    public DragboxObjectModel CreateDragboxObject(DragboxObjectDescription description, Vector3 position, Vector3 rotation)
    {
        var id = _world.WorldObjectSystem.GenerateInstanceId();
        var saved = new DragboxObjectData { Position = position.GetVector3Data(), Rotation = rotation.GetVector3Data() };
        // The same data object goes to the save and to the model; a copy would lose later moves.
        _data.Objects.Add(id, new LocationObjectItemData { DescriptionId = description.Id, Item = saved });
        var item = new DragboxObjectModel(description, id, saved);
        _items.Add(id, item);
        // Raised last, so that listeners already find the crate by its id.
        OnCreated?.Invoke(item);
        return item;
    }

    public void RemoveDragboxObject(DragboxObjectModel item)
    {
        _items.Remove(item.InstanceId);
        _data.Objects.Remove(item.InstanceId);
        OnRemoved?.Invoke(item);
    }

    /// <summary>
    /// The id must be known: the indexer throws on one that is missing.
    /// </summary>
    public void RemoveDragboxObjectByInstanceId(string instanceId) => RemoveDragboxObject(_items[instanceId]);
}
