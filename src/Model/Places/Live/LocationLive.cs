/*
 * Decides when the layers of a location spawn and when they are cleared.
 * SetLocationGenerationResult brings in candidates, while InitUsePoolOnly builds the pool without
 * them. The heat-up methods end in HeatUpLiveCellLayers, which picks the lifeless layers whose
 * time has run out and hands them to the spawner. UpdateLifeOnLiveCellLayer then holds back the
 * age of hot layers and clears cold ones. Layers report a change of life back through
 * SendLiveCellLayerLifeActivationChanged. The working lists are reused by the next call, so
 * heat-ups must not overlap.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Selection;

namespace Murvel.Model.Places;

/// <summary>
/// The population that a location respawns around the player. The scene heats the cells that the player comes near; a layer
/// whose last life has run out is then refilled, and one that stays cold for its life time is cleared.
/// </summary>
public sealed class LocationLive
{
    private readonly LocationLiveSpawner _spawner;
    private readonly World _world;
    private readonly HashSet<LocationLiveCellLayerModel> _seenLayers = [];
    /// <summary>
    /// LayersOf hands out this very list, so its result holds only until the next collection. The
    /// list keeps the order in which layers were found; the set beside it only rejects repeats.
    /// </summary>
    private readonly List<LocationLiveCellLayerModel> _groupLayers = [];
    private readonly List<LocationLiveCellLayerModel> _eligibleLayers = [];

    /// <summary>
    /// The order of the assignments matters: LocationLiveCells rebuilds saved layers in its own
    /// constructor and reads Description and PlacerGroups through this object. Missing live data is
    /// created and stored back in generated, so new cells are written into the data that generated
    /// holds.
    /// </summary>
    public LocationLive(LocationLiveDescription description, LocationGeneratedData generated, LocationModel location, World world)
    {
        Description = description;
        _world = world;
        var data = generated.Live ??= new LocationLiveData();
        GenerationState = new LocationLiveGenerationState(world.References);
        PlacerGroups = new LocationLivePlacerGroups(world);
        LiveCells = new LocationLiveCells(data, this, location, world);
        PlacerInstances = new LocationLivePlacerInstances(this, location, world);
        Pool = new LocationLivePool(data.Pool, this, location, world);
        _spawner = new LocationLiveSpawner(description, location, world);
    }

    /// <summary>A layer has gained or lost its life; the scene ticks only the layers that have one.</summary>
    public event Action<LocationLiveCellLayerModel>? OnLiveCellLayerLifeActivationChanged;

    public LocationLiveDescription Description { get; }

    public LocationLiveGenerationState GenerationState { get; }

    public LocationLivePlacerGroups PlacerGroups { get; }

    public LocationLiveCells LiveCells { get; }

    public LocationLivePlacerInstances PlacerInstances { get; }

    public LocationLivePool Pool { get; }

    /// <summary>Takes in the candidates of the generator's placer pass; once in the model's life.</summary>
    public void SetLocationGenerationResult(LocationGenResult result)
    {
        // Each step feeds the next: the grouped candidates become instances, an instance creates
        // its placer group if it is missing, and budgets are brought up to date only for groups
        // already in the list.
        GenerationState.ProcessLocationGenResult(result);
        PlacerInstances.BuildPlacerInstances();
        PlacerGroups.ActualizeBudgets();
        Pool.BuildPool();
    }

    public void InitUsePoolOnly() => Pool.BuildPool();

    public void PlaceToWorld() => Pool.PlaceToWorld();

    public void HeatUpOnLocationEnter()
    {
        StartCollectingLayers();
        // A shared group also lists the instances of the groups chained to it, so its flag alone
        // brings in their layers as well.
        foreach (var group in PlacerGroups.PlacerGroupList)
        {
            if (group.PlacerManagerDescription.Spawn.SpawnOnLocationEnter)
                CollectLayers(group);
        }

        HeatUpLiveCellLayers(_groupLayers);
    }

    public void HeatUpPlacerGroup(LocationLivePlacerGroup group) => HeatUpLiveCellLayers(LayersOf(group));

    public void HeatUpLiveCell(LocationLiveCellModel cell) => HeatUpLiveCellLayers(cell.LayerList);

    /// <summary>
    /// Sorts the layers first and spawns last. With a life time of 600, a cold, empty layer of age
    /// 700 is eligible, while one of age 500, or of exactly 600, fails on life time. A layer that
    /// was never activated has the whole clock as its age.
    /// </summary>
    public void HeatUpLiveCellLayers(List<LocationLiveCellLayerModel> layers)
    {
        _eligibleLayers.Clear();
        foreach (var layer in layers)
        {
            ResetAcquirement(layer);
            if (layer.IsLifeExists)
                layer.SetAcquirementReason("failed: life exists");
            else if (layer.IsLifeTimeEnded())
                _eligibleLayers.Add(layer);
            else
                layer.SetAcquirementReason("failed: life time");
        }

        if (Description.SpawnRandomization)
            _world.Random.Shuffle(_eligibleLayers);
        // Heat must come after the sorting, because a hot layer counts as alive and would be
        // refused. Layers that failed become hot too, so an empty one of age 500 stops ageing and
        // must cool down before it can reach 600.
        foreach (var layer in layers)
            layer.SetHeatActivity(true);

        for (var i = 0; i < _eligibleLayers.Count; i++)
        {
            var layer = _eligibleLayers[i];
            layer.SetAcquirementOrderNumber(i + 1, _eligibleLayers.Count);
            layer.SetAcquirementReason("processed");
            _spawner.ProcessSpawnPlacerInstances(layer);
        }
    }

    public static void HeatDownLiveCellLayer(LocationLiveCellLayerModel layer) => layer.SetHeatActivity(false);

    /// <summary>A hot layer doesn't age; a cold one is cleared when its time is up, but not before the player's eyes.</summary>
    public static void UpdateLifeOnLiveCellLayer(LocationLiveCellLayerModel layer, double deltaTime)
    {
        // The lock alone doesn't protect a layer; its manager must also have KeepOnMetronome set.
        var isWatched = layer.PlacerGroup.PlacerManagerDescription.Update.KeepOnMetronome && layer.IsLockedByExecutionLayer;
        // Moving the activation time along with the clock freezes the age: activated at 960, a
        // layer is 40 old at 1000, and after 5 hot seconds it counts from 965 and is still 40 old
        // at 1005.
        if (layer.IsActiveInHeating)
            layer.AddActivationRunTime(deltaTime);
        else if (layer.IsLifeTimeEnded() && !isWatched)
            layer.TestClear();
    }

    public void ClearExpired()
    {
        // Unlike the tick, this looks at neither heat nor lock. Clearing one object of a landmark
        // removes the others too, so a layer reached later may already be empty.
        foreach (var cell in LiveCells.LiveCellList)
        {
            foreach (var layer in cell.LayerList)
            {
                if (layer.LocationObjects.Count > 0 && layer.IsLifeTimeEnded())
                    layer.TestClear();
            }
        }
    }

    public void ClearObjectsInPlacerGroup(LocationLivePlacerGroup group) => ClearLiveCellLayers(LayersOf(group));

    public static void ClearObjectsInLiveCell(LocationLiveCellModel cell) => ClearLiveCellLayers(cell.LayerList);

    /// <summary>Leaves the layers as if they had never been heated, so that the next heat-up spawns.</summary>
    public static void ClearLiveCellLayers(List<LocationLiveCellLayerModel> layers)
    {
        // All three steps are needed: without the reset the old age could still refuse a spawn,
        // and a layer left hot would count as alive although it is empty.
        foreach (var layer in layers)
        {
            layer.TestClear();
            layer.ResetActivationTime();
            layer.SetHeatActivity(false);
        }
    }

    public void SendLiveCellLayerLifeActivationChanged(LocationLiveCellLayerModel layer) =>
        OnLiveCellLayerLifeActivationChanged?.Invoke(layer);

    /// <summary>
    /// An instance can span several layers, and its items are reset in all of them. That is why
    /// every reset precedes the first spawn: a later one would wipe the notes of a layer already
    /// processed.
    /// </summary>
    private static void ResetAcquirement(LocationLiveCellLayerModel layer)
    {
        layer.ResetAcquirement();
        foreach (var instance in layer.PlacerInstances)
        {
            instance.ResetAcquirement();
            foreach (var item in instance.ItemList)
                item.ResetAcquirement();
        }
    }

    private List<LocationLiveCellLayerModel> LayersOf(LocationLivePlacerGroup group)
    {
        StartCollectingLayers();
        CollectLayers(group);
        return _groupLayers;
    }

    private void StartCollectingLayers()
    {
        _seenLayers.Clear();
        _groupLayers.Clear();
    }

    /// <summary>
    /// Reaches only layers that hold a candidate of the group's instances. A layer restored from
    /// saved data without any candidate is found through its cell alone.
    /// </summary>
    private void CollectLayers(LocationLivePlacerGroup group)
    {
        foreach (var instance in group.PlacerInstances)
        {
            foreach (var layer in instance.LiveCellItems.Keys)
            {
                if (_seenLayers.Add(layer))
                    _groupLayers.Add(layer);
            }
        }
    }
}
