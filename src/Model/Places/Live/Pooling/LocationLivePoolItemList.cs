/*
 * Builds the slots from the saved ids, divides them among the pooling ids and finds one whose
 * object can be brought into the location. SetPoolingTemplates comes first and works only once;
 * before it there are no slots, and lookups fail. A saved object can claim the slot of its id
 * through TryRegisterPoolItemIfCanBePooled, and PreparePool then shares out what is still
 * unassigned. All assignments go through Assign, which keeps each slot in the list of its current
 * pooling id.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Places;

/// <summary>The slots of a pool. Their instance ids are saved, so that a saved object finds its slot again.</summary>
public sealed class LocationLivePoolItemList(List<string> reservedIds, LocationLivePool pool, LocationModel location, World world)
{
    /// <summary>Within this many metres of the player, the remains of a used-up resource are still being looked at.</summary>
    private const float RemainsDistance = 7;

    private readonly Dictionary<string, List<LocationLivePoolItem>> _poolingStates = [];
    private readonly OrderedDictionary<string, LocationLivePoolItem> _items = [];
    private OrderedDictionary<string, PoolingObjectInfo>? _templates;

    /// <summary>The slots that are assigned to each pooling id.</summary>
    public IReadOnlyDictionary<string, List<LocationLivePoolItem>> PoolingStates => _poolingStates;

    public IReadOnlyList<LocationLivePoolItem> PoolItems => _items.Values;

    public void SetPoolingTemplates(OrderedDictionary<string, PoolingObjectInfo> templates)
    {
        if (_templates is not null)
            throw new NotImplementedException("dynamic repooling is not implemented right now, because fast-fast-fast");

        _templates = templates;
        foreach (var poolingId in templates.Keys)
            _poolingStates.Add(poolingId, []);

        // With sizes 3 and 2 and four saved ids, one id is generated; with seven saved ids, all
        // become slots and two are spare. New ids go into the list that was passed in.
        var total = templates.Values.Sum(info => info.NumberForPool);
        while (reservedIds.Count < total)
            reservedIds.Add(world.WorldObjectSystem.GenerateInstanceId());
        foreach (var id in reservedIds)
            _items.Add(id, new LocationLivePoolItem(id, pool, location, world));
    }

    /// <summary>Gives the free slots to the pooling ids that have too few, and makes the missing objects.</summary>
    public void PreparePool()
    {
        // Slots that already have a template keep it. If two kinds need 2 each and saved objects
        // have claimed three of four slots for the first, the second gets only one.
        var free = new Queue<LocationLivePoolItem>(_items.Values.Where(item => item.TemplateObject is null));
        foreach (var (poolingId, info) in _templates ?? [])
        {
            // The count is tested first, so that a kind with enough slots doesn't take one off the
            // queue.
            while (_poolingStates[poolingId].Count < info.NumberForPool && free.TryDequeue(out var item))
                Assign(item, info);
        }

        foreach (var item in _items.Values)
        {
            if (item.LocationObject is null)
                item.CreateTemplateLocationObject();
        }
    }

    public bool TryGetDetachedPoolItem(string poolingId, [NotNullWhen(true)] out LocationLivePoolItem? item)
    {
        if (_poolingStates.TryGetValue(poolingId, out var items))
        {
            foreach (var candidate in items)
            {
                // Empty slots are skipped as well, since there is no object to attach.
                if (candidate is { Attached: false, LocationObject: { } pooled } && !LiesDeadNearPlayer(pooled))
                {
                    item = candidate;
                    return true;
                }
            }
        }

        item = null;
        return false;
    }

    /// <summary>
    /// False if either id is unknown. A slot that was assigned to another pooling id is moved to
    /// this one.
    /// </summary>
    public bool TryRegisterPoolItemIfCanBePooled(string instanceId, string poolingId, [NotNullWhen(true)] out LocationLivePoolItem? item)
    {
        item = null;
        if (_templates is null || !_templates.TryGetValue(poolingId, out var info) || !_items.TryGetValue(instanceId, out item))
            return false;

        Assign(item, info);
        return true;
    }

    private void Assign(LocationLivePoolItem item, PoolingObjectInfo info)
    {
        // The slot is in the right list already; going on would remove it and add it again at the
        // end.
        if (item.PoolingHashId == info.PoolingImmutableHashId)
            return;

        // Must precede the new setup, which overwrites the id that names the old list.
        if (item.PoolingHashId is { } former)
            _poolingStates[former].Remove(item);
        item.SetPoolingItemSetup(info.PoolingImmutableHashId, info.ObjectTemplate);
        _poolingStates[info.PoolingImmutableHashId].Add(item);
    }

    /// <summary>Whether it is a used-up resource, and where its remains lie.</summary>
    private static bool CheckObjectWasDead(LocationObjectModel pooled, out Vector3 position)
    {
        var used = pooled is ResourceObjectModel { Amount: 0 } resource ? resource : null;
        position = used?.Position ?? Vector3.Zero;
        return used is not null;
    }

    /// <summary>
    /// The position is zero for anything but a used-up resource, so the distance is measured only
    /// after that check succeeds.
    /// </summary>
    private bool LiesDeadNearPlayer(LocationObjectModel pooled) =>
        CheckObjectWasDead(pooled, out var position) && position.IsInRangeXZ(world.Player.Character.Position, RemainsDistance);
}
