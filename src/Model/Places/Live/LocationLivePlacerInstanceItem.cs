using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>A candidate: one generated item that may spawn, with the path of steps by which the generator reached it.</summary>
public sealed class LocationLivePlacerInstanceItem : LiveAcquirement
{
    private const string NotOneToOne = "1:1 at once relation between generation item and created object architecturally";

    private readonly ItemGenResult _genResult;
    private readonly LocationLivePlacerInstance _placerInstance;
    private readonly LocationLiveGenerationState _generationState;
    private readonly LocationModel _location;
    private readonly World _world;

    /// <summary>The index of the step at which the placer manager took over.</summary>
    private readonly int _placerStep;

    public LocationLivePlacerInstanceItem(
        ItemGenResult genResult, LocationLivePlacerInstance instance, LocationLiveCellLayerModel layer,
        LocationLiveGenerationState generationState, LocationModel location, World world)
    {
        _genResult = genResult;
        _placerInstance = instance;
        LiveCellLayer = layer;
        _generationState = generationState;
        _location = location;
        _world = world;
        PlacingGenResult = genResult.PlacingGenResult ?? throw new ArgumentException("The item has no placer", nameof(genResult));
        _placerStep = Steps.TakeWhile(step => step.PlacerManagerItem is null).Count();
        LatestInstructionWeight = FindLatestInstructionWeight();
        InnerProbability = CalculateInnerProbability();
    }

    public GenItem GenItem => _genResult.GenItem;

    public string GenItemId => GenItem.ItemId;

    public ItemType GenItemType => GenItem.ItemType;

    public Vector3 GenItemPos => _genResult.Postion;

    public PlacingGenResult PlacingGenResult { get; }

    /// <summary>Where the node of the placer manager stands.</summary>
    public Vector3 PlacerPosition => PlacingGenResult.PlacerManagerItem?.Pos ?? GenItemPos;

    public LocationLiveCellLayerModel LiveCellLayer { get; }

    public LocationObjectModel? SpawnedLocationObject { get; private set; }

    /// <summary>The weight among the alternatives for its point.</summary>
    public double LatestInstructionWeight { get; }

    /// <summary>The chance that it comes along when its compound spawns.</summary>
    public double InnerProbability { get; }

    private IReadOnlyList<PlacingInstructions> Steps => PlacingGenResult.Instructions;

    /// <summary>Whether the requirements, weather and so on under which it may appear hold now.</summary>
    public bool CheckSpawnConditions() => _location.GenConditions.Check(PlacingGenResult);

    /// <summary>Whether no other object occupies a point of the path.</summary>
    public bool CheckPointsGroupItem(bool afterPlacer)
    {
        for (var i = afterPlacer ? _placerStep + 1 : 0; i < Steps.Count; i++)
        {
            if (Steps[i].UniquePointItem is { } point && _generationState.CheckUniquePointLock(point))
                return false;
        }

        return true;
    }

    /// <summary>The range of the yaw, in degrees, that the item draws for itself.</summary>
    public bool TryGetSelfRotationOverrideOfGenItem(out float min, out float max) =>
        TryFindRotationOverride(Steps.Count - 1, _placerStep + 1, out min, out max);

    /// <summary>The range of the yaw, in degrees, by which the whole placement is turned about its centre.</summary>
    public bool TryGetOverriderRotationOfPlacerManagerItem(out Vector3 pivot, out float min, out float max)
    {
        var found = TryFindRotationOverride(_placerStep - 1, 0, out min, out max);
        pivot = found ? PlacerPosition : Vector3.Zero;
        return found;
    }

    public bool TryFindFirstLandmarkItem([NotNullWhen(true)] out LocationLandmarkDescription? landmark)
    {
        var id = Steps.FirstOrDefault(step => step.LandmarkItem is not null)?.LandmarkItem?.LandmarkId;
        landmark = id is null ? null : _world.References.LocationLandmarks[id];
        return landmark is not null;
    }

    /// <summary>The weight with which a points layer chose the whole placement; false if none did.</summary>
    public bool TryFindPreviousChildPointsWeightBeforePlacerManagerItem(out double weight)
    {
        var child = Steps.Take(_placerStep).Select(step => step.PointsGroupChildItem).LastOrDefault(found => found is not null);
        weight = child?.Weight ?? 0;
        return child is not null;
    }

    public void ApplySpawn(SpawnParameters parameters, LocationLandmarkModel? landmark)
    {
        var spawned = _location.CreateLocationObject(new LocationObjectSettingsProvider
        {
            World = _world, Location = _location, ItemGenResult = _genResult, SpawnParameters = parameters,
        });
        spawned?.GetOrCreatePlacer().SetIntoLiveCell(this, landmark);
    }

    /// <summary>Occupies every point of the path.</summary>
    public void FillPointsGroupItem() => LockPoints(true);

    public void ReleasePointsGroupItem() => LockPoints(false);

    public void Register(LocationObjectModel item)
    {
        if (SpawnedLocationObject is not null)
            throw new InvalidOperationException(NotOneToOne);

        SpawnedLocationObject = item;
        _placerInstance.Register(item);
        FillPointsGroupItem();
    }

    public void Unregister(LocationObjectModel item)
    {
        if (SpawnedLocationObject != item)
            throw new InvalidOperationException(NotOneToOne);

        _placerInstance.Unregister(item);
        SpawnedLocationObject = null;
        ReleasePointsGroupItem();
    }

    public void RegisterLandmarkPair(LocationLandmarkModel landmark, LocationObjectModel item) =>
        _placerInstance.LandmarkObjects.Register(landmark, item);

    public void UnregisterLandmarkPair(LocationLandmarkModel landmark, LocationObjectModel item) =>
        _placerInstance.LandmarkObjects.Unregister(landmark, item);

    private void LockPoints(bool locked)
    {
        for (var i = 0; i < Steps.Count; i++)
        {
            if (Steps[i].UniquePointItem is { } point)
                _generationState.LockUniquePoint(point, locked);
        }
    }

    /// <summary>Walks backwards, from the later step to the earlier one, both included.</summary>
    private bool TryFindRotationOverride(int from, int downTo, out float min, out float max)
    {
        for (var i = from; i >= downTo; i--)
        {
            if (Steps[i].PointsGroupChildItem is { OverriderRotation: true } child)
            {
                (min, max) = (child.MinRotation, child.MaxRotation);
                return true;
            }
        }

        (min, max) = (0, 0);
        return false;
    }

    /// <summary>That of the first choice after the path's last point.</summary>
    private double FindLatestInstructionWeight()
    {
        var weight = 1.0;
        for (var i = Steps.Count - 1; i >= 0; i--)
        {
            if (Steps[i].UniquePointItem is not null)
                return weight;
            if (Steps[i].PointsGroupChildItem is { } child)
                weight = child.Weight;
        }

        return 1;
    }

    /// <summary>A points layer that fills x of its d points gives each candidate the chance x / d; nested layers multiply.</summary>
    private double CalculateInnerProbability()
    {
        var probability = 1.0;
        for (var i = _placerStep + 1; i < Steps.Count; i++)
        {
            if (Steps[i].PointsGroupChildItem is not { } child)
                continue;
            if (child.DestinationPointCount == 0)
                return 0;

            probability *= Math.Min(1, (child.MaxItemsMin + child.MaxItemsMax) / 2f / child.DestinationPointCount);
        }

        return probability;
    }
}
