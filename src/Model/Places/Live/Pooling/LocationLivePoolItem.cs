/*
 * Ties one reserved id to at most one location object and tells the pool when that object enters
 * or leaves the location. A template has to be set before the slot can make its object, and the
 * object's placer is then handed this slot. Register and Unregister set and clear the link. While
 * it holds, SetAttached moves the object itself, whereas UpdateObjectPlacingInLocation only
 * catches up with the location.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>One slot of the pool: a reserved instance id and, once it has been made, the object that bears it.</summary>
public sealed class LocationLivePoolItem(string instanceId, LocationLivePool pool, LocationModel location, World world)
{
    private const string NotOneToOne = "1:1 at once relation between pool item and created object architecturally";

    public string InstanceId { get; } = instanceId;

    public string? PoolingHashId { get; private set; }

    public LocationLivePoolTemplateObject? TemplateObject { get; private set; }

    public LocationObjectModel? LocationObject { get; private set; }

    /// <summary>The object is in the location.</summary>
    public bool Attached { get; private set; }

    /// <summary>
    /// Throws on an empty slot even when the state asked for is the current one; otherwise an
    /// unchanged state does nothing.
    /// </summary>
    public void SetAttached(bool attached)
    {
        var item = LocationObject ?? throw new InvalidOperationException($"Pool item {InstanceId} has no object");
        if (attached == Attached)
            return;

        // Set first: those who hear of the object's arrival ask whether it is pooled.
        Attached = attached;
        if (attached)
            location.PlaceObjectToLocation(item);
        else
            location.RemoveLocationObject(item);
        // Sent last, so that the pool hears of it when the location has already been changed.
        pool.SendLivePoolItemAttachmentChanged(this);
    }

    /// <summary>
    /// An empty slot counts as not attached. The object isn't moved here.
    /// </summary>
    public void UpdateObjectPlacingInLocation()
    {
        var attached = LocationObject is not null && location.CheckObjectPlacedToLocation(LocationObject);
        if (attached == Attached)
            return;

        Attached = attached;
        pool.SendLivePoolItemAttachmentChanged(this);
    }

    /// <summary>
    /// Registering the same object twice throws too. The pool isn't notified.
    /// </summary>
    public void Register(LocationObjectModel item)
    {
        if (LocationObject is not null)
            throw new InvalidOperationException(NotOneToOne);

        LocationObject = item;
        Attached = location.CheckObjectPlacedToLocation(item);
    }

    /// <summary>
    /// The template stays, so the slot can make another object of its kind.
    /// </summary>
    public void Unregister(LocationObjectModel item)
    {
        if (LocationObject != item)
            throw new InvalidOperationException(NotOneToOne);

        LocationObject = null;
        Attached = false;
    }

    internal void SetPoolingItemSetup(string poolingId, LocationLivePoolTemplateObject template)
    {
        PoolingHashId = poolingId;
        TemplateObject = template;
    }

    internal void CreateTemplateLocationObject()
    {
        if (TemplateObject is null || CheckInstanceIdLockedByDetachedLocationObject())
            return;

        var made = location.CreateLocationObject(new LocationObjectSettingsProvider
        {
            World = world, Location = location, InstanceId = InstanceId, LocationLivePoolTemplateObject = TemplateObject,
        });
        // If nothing was made, the slot stays empty and the next PreparePool tries again.
        made?.GetOrCreatePlacer().SetPoolItem(this);
    }

    /// <summary>A saved object that has lost its link to the pool still bears the id.</summary>
    private bool CheckInstanceIdLockedByDetachedLocationObject() =>
        location.Characters.TryGetCharacterByInstanceId(InstanceId, out _)
        || location.ResourceObjects.TryGetResourceObjectByInstanceId(InstanceId, out _)
        || location.LootObjects.TryGetLootObjectByInstanceId(InstanceId, out _);
}
