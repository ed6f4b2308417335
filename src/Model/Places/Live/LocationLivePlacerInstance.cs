using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Places;

/// <summary>Candidates that are decided together: all of a compound placement, or the alternatives for one point.</summary>
public sealed class LocationLivePlacerInstance : LiveAcquirement
{
    /// <summary>How far a saved position may be from its candidate's, in metres; the save rounds it.</summary>
    private const float PositionTolerance = 0.1f;

    private readonly List<LocationObjectModel> _locationObjects = [];

    public LocationLivePlacerInstance(LocationLiveGenerationState.ResultInfo info, LocationLive live, LocationModel location, World world)
    {
        PlacerGroup = live.PlacerGroups.GetOrCreatePlacerGroup(info.PlacerManager);
        PlacerGroup.Register(this);
        foreach (var result in info.Items)
        {
            // A candidate outside the grid can never be heated.
            if (live.LiveCells.GetOrCreateLiveCellLayer(result.Postion, PlacerGroup) is not { } layer)
                continue;

            var item = new LocationLivePlacerInstanceItem(result, this, layer, live.GenerationState, location, world);
            ItemList.Add(item);
            if (!LiveCellItems.ContainsKey(layer))
                layer.PlacerInstances.Add(this);
            LiveCellItems.GetOrCreate(layer).Add(item);
        }

        if (!info.PlacerManager.Compound || ItemList.Count == 0)
            return;

        FirstLandmarkDescription = FindFirstLandmark();
        if (ItemList[0].TryFindPreviousChildPointsWeightBeforePlacerManagerItem(out var weight))
            PreviousCompoundInstructionWeight = weight;
    }

    public LocationLivePlacerGroup PlacerGroup { get; }

    public List<LocationLivePlacerInstanceItem> ItemList { get; } = [];

    public int ItemCount => ItemList.Count;

    /// <summary>Nothing is ever removed, so the layers keep the order in which the items reached them.</summary>
    public Dictionary<LocationLiveCellLayerModel, List<LocationLivePlacerInstanceItem>> LiveCellItems { get; } = [];

    public IReadOnlyList<LocationObjectModel> LocationObjects => _locationObjects;

    public LandmarkObjectMap LandmarkObjects { get; } = [];

    /// <summary>The landmark that a compound spawn creates.</summary>
    public LocationLandmarkDescription? FirstLandmarkDescription { get; }

    /// <summary>The weight in a draw among compound instances.</summary>
    public double PreviousCompoundInstructionWeight { get; }

    public void Register(LocationObjectModel item) => _locationObjects.Add(item);

    public void Unregister(LocationObjectModel item) => _locationObjects.Remove(item);

    /// <summary>Finds the free candidate that a saved object was spawned from.</summary>
    public bool SearchPlacerInstanceItem(string genItemId, Vector3 position, [NotNullWhen(true)] out LocationLivePlacerInstanceItem? item)
    {
        item = ItemList.Find(candidate => candidate.SpawnedLocationObject is null
            && candidate.GenItemId == genItemId
            && candidate.GenItemPos.IsInRangeXZ(position, PositionTolerance));
        return item is not null;
    }

    private LocationLandmarkDescription? FindFirstLandmark()
    {
        foreach (var item in ItemList)
        {
            if (item.TryFindFirstLandmarkItem(out var landmark))
                return landmark;
        }

        return null;
    }
}
