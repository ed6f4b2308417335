/*
 * Keeps an object's live links and their saved ids in step. Each setter ignores an unchanged
 * value, takes the owner out of the old target, stores the new one with its id, and registers the
 * owner there. During play SetIntoLiveCell makes the links and RemoveFromLocation undoes them;
 * after a load PlaceToWorld finds the targets again from the ids. The placer also holds the flag
 * that keeps an object or landmark from spending budget twice.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Links an object to its layer, candidate, landmark and pool slot, and saves enough to find them again after a load.</summary>
public sealed class LocationObjectLivePlacer(LocationObjectLivePlacerData data, LocationObjectModel owner)
{
    private const string StaysGlobal = "Object will be detached from location live and will stay global in current session";

    public LocationLiveCellLayerModel? LiveCellLayer { get; private set; }

    public LocationLivePlacerInstanceItem? PlacerInstanceItem { get; private set; }

    public LocationLandmarkModel? Landmark { get; private set; }

    public LocationLivePoolItem? PoolItem { get; private set; }

    public string? GenItemId => data.GenItemId;

    public Vector3 GenItemPos => data.GenItemPos.GetVector3();

    public bool BudgetUsed => data.BudgetUsed;

    /// <exception cref="ArgumentException">There is no item: an object leaves its cell by <see cref="RemoveFromLocation"/>.</exception>
    public void SetIntoLiveCell(LocationLivePlacerInstanceItem? placerInstanceItem, LocationLandmarkModel? landmark)
    {
        if (placerInstanceItem is null)
            throw new ArgumentException("reset live placer data is unsupported", nameof(placerInstanceItem));

        SetPlacerInstanceItem(placerInstanceItem);
        SetLandmark(landmark);
    }

    /// <summary>
    /// A candidate brings its layer along, so changing it also moves the object to that layer, and
    /// null takes it out of both. The new candidate is told last, when the ids and the layer are
    /// already in place.
    /// </summary>
    public void SetPlacerInstanceItem(LocationLivePlacerInstanceItem? item)
    {
        if (item == PlacerInstanceItem)
            return;

        PlacerInstanceItem?.Unregister(owner);
        PlacerInstanceItem = item;
        data.GenItemId = item?.GenItemId;
        data.GenItemPos = (item?.GenItemPos ?? Vector3.Zero).GetVector3Data();
        SetLiveCellLayer(item?.LiveCellLayer);
        item?.Register(owner);
    }

    /// <summary>
    /// The cell id and the manager id address a layer only together, so both are written or cleared
    /// at once.
    /// </summary>
    public void SetLiveCellLayer(LocationLiveCellLayerModel? layer)
    {
        if (layer == LiveCellLayer)
            return;

        LiveCellLayer?.Unregister(owner);
        LiveCellLayer = layer;
        data.LiveCellId = layer?.LiveCell.InstanceId;
        data.PlacerManagerId = layer?.PlacerGroup.PlacerManagerDescription.Id;
        layer?.Register(owner);
    }

    public void SetLandmark(LocationLandmarkModel? landmark)
    {
        if (landmark == Landmark)
            return;

        Landmark?.Unregister(owner);
        Landmark = landmark;
        data.LandmarkId = landmark?.InstanceId;
        landmark?.Register(owner);
    }

    /// <summary>
    /// Saves the slot's pooling id; PlaceToWorld later looks for a slot with it and the object's
    /// own instance id.
    /// </summary>
    public void SetPoolItem(LocationLivePoolItem? item)
    {
        if (item == PoolItem)
            return;

        PoolItem?.Unregister(owner);
        PoolItem = item;
        data.PoolingHashId = item?.PoolingHashId;
        item?.Register(owner);
    }

    /// <summary>An object spends budget once, however often it is hit, and a landmark once for all of its objects.</summary>
    public void ConsumePlacerBudget()
    {
        // The flag is set on the payer, which for a landmark is the landmark's own placer. Of
        // three objects in a landmark, the first one hit takes one unit, and the other two find
        // the payer's flag set and take none. Without a layer there is no budget to charge, so the
        // flag stays unset.
        var payer = Landmark?.GetOrCreatePlacer() ?? this;
        if (LiveCellLayer is null || BudgetUsed || payer.BudgetUsed)
            return;

        LiveCellLayer.TakeBudget();
        payer.SetBudgetUsed();
    }

    /// <summary>
    /// Clears only the flag, so the object can spend again; the unit already taken isn't given
    /// back.
    /// </summary>
    public void ResetBudget() => data.BudgetUsed = false;

    public void SetBudgetUsed() => data.BudgetUsed = true;

    /// <summary>Rebuilds the links of a loaded object. One that can't be rebuilt stays saved, for a later load to try again.</summary>
    public void PlaceToWorld(LocationModel location)
    {
        // The layer comes first because the candidate is searched for inside it. A failed step
        // only warns and calls no setter, which is why the saved ids survive, and the steps after
        // it still run. An object with no saved ids passes without a warning.
        if (TryFindCellLayerForOfflineLocationObject(location, out var layer))
            SetLiveCellLayer(layer);
        else if (!string.IsNullOrEmpty(data.LiveCellId) && !string.IsNullOrEmpty(data.PlacerManagerId))
            Lost($"location live cell layer with live cell {data.LiveCellId} and placer manager {data.PlacerManagerId}. {StaysGlobal}");

        if (!string.IsNullOrEmpty(data.GenItemId))
            RelinkCandidate(data.GenItemId);

        if (TryFindLandmarkForOfflineLocationObject(location, out var landmark))
            SetLandmark(landmark);
        else if (!string.IsNullOrEmpty(data.LandmarkId))
            Lost($"landmark {data.LandmarkId}. Object will be detached from landmark and will live on his own");

        // A pool slot is sought only for an object that got its layer back; a missing pooling id
        // means there is no slot to find.
        if (LiveCellLayer is null || string.IsNullOrEmpty(data.PoolingHashId))
            return;
        if (location.Live is { } live && live.Pool.TryRegisterPoolItemIfCanBePooled(owner.InstanceId, data.PoolingHashId, out var slot))
            SetPoolItem(slot);
        else
            Lost($"pool hash id {data.PoolingHashId}. Object will be detached from pool and will removed by object destruction");
    }

    /// <summary>Also works in a location that hasn't been brought into use, by the saved ids.</summary>
    public bool TryFindCellLayerForOfflineLocationObject(LocationModel location, [NotNullWhen(true)] out LocationLiveCellLayerModel? layer)
    {
        // An existing link wins over the saved ids. Otherwise both ids and a live part of the
        // location are needed, and the result is false with a null layer if one is missing.
        layer = LiveCellLayer;
        return layer is not null
            || (data is { LiveCellId: { } cellId, PlacerManagerId: { } managerId }
                && location.Live is { } live
                && live.LiveCells.TryGetLiveCellLayerByLocationLiveCellInstanceId(cellId, managerId, out layer));
    }

    /// <inheritdoc cref="TryFindCellLayerForOfflineLocationObject"/>
    public bool TryFindLandmarkForOfflineLocationObject(LocationModel location, [NotNullWhen(true)] out LocationLandmarkModel? landmark)
    {
        landmark = Landmark;
        return landmark is not null || (data.LandmarkId is { } id && location.Landmarks.TryGetLandmarkByInstanceId(id, out landmark));
    }

    /// <summary>The pool slot stays, so that a pooled object goes back to the pool.</summary>
    public void RemoveFromLocation()
    {
        // Clearing the candidate already clears its layer. The last call is for an object that has
        // a layer but no candidate, as after a load where RelinkCandidate found nothing.
        SetLandmark(null);
        SetPlacerInstanceItem(null);
        SetLiveCellLayer(null);
    }

    private void RelinkCandidate(string genItemId)
    {
        if (LiveCellLayer is not null && LiveCellLayer.SearchPlacerInstanceItem(genItemId, GenItemPos, out var item))
        {
            // Set directly and not through SetPlacerInstanceItem, because the id and position just
            // used for the search are already saved and the layer is already linked.
            PlacerInstanceItem = item;
            item.Register(owner);
            return;
        }

        Lost($"placer {genItemId} at {GenItemPos.ToStringCompact()} at live cell {data.LiveCellId} "
            + $"in layer of placer manager {data.PlacerManagerId}. {StaysGlobal}");
    }

    private void Lost(string what) =>
        DevelopmentBuild.Warning($"location object {(string.IsNullOrEmpty(GenItemId) ? owner.DebugName : GenItemId)} lost {what}");
}
