/*
 * Refills a layer in two passes: the first puts its instances in order and drops those that fail a
 * probability, the second checks the limits of each survivor and spawns it. Within an instance the
 * items are filtered, then either narrowed to one or gathered into a landmark, and handed to one
 * common spawn loop. The three lists are scratch space reused by each call, so a refill must end
 * before the next begins. Refusals are written to the instance or item as an acquirement reason.
 */
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Selection;

namespace Murvel.Model.Places;

/// <summary>Decides what spawns in a layer that is refilled. It allocates nothing but what it spawns.</summary>
internal sealed class LocationLiveSpawner(LocationLiveDescription description, LocationModel location, World world)
{
    private readonly List<LocationLivePlacerInstance> _undrawn = [];
    private readonly List<LocationLivePlacerInstance> _passed = [];
    /// <summary>
    /// Filled by CollectPlaceable, then narrowed to one item or shuffled, and read by
    /// SpawnPlaceable. It holds the items of one instance at a time.
    /// </summary>
    private readonly List<LocationLivePlacerInstanceItem> _placeable = [];

    private bool IsRandom => description.SpawnRandomization;

    public void ProcessSpawnPlacerInstances(LocationLiveCellLayerModel layer)
    {
        var group = layer.PlacerGroup;
        DrawInstances(layer);
        for (var i = 0; i < _passed.Count; i++)
        {
            var instance = _passed[i];
            instance.SetAcquirementOrderNumber(i + 1, _passed.Count);
            // Limits are checked right before each spawn and not during the draw, so that what
            // earlier instances spawned can count against later ones. The shared group goes first;
            // if it refuses, the layer's own group isn't asked and the shared refusal stays as the
            // reason.
            if ((group.SharedPlacerGroup is not { } shared || CheckSpawnLimits(shared, layer, instance))
                && CheckSpawnLimits(group, layer, instance))
            {
                Spawn(instance);
            }
        }

        // An instance can reach into other cells; their layers begin a new life too, so that it isn't tried once for each.
        foreach (var instance in layer.PlacerInstances)
        {
            foreach (var touched in instance.LiveCellItems.Keys)
                touched.SaveActivationTime();
        }
    }

    /// <summary>
    /// The first limit that is hit names the reason. With MaxActive 5, a budget of 3 and 3 active,
    /// the budget refuses although two places are open. A budget of 0 or less refuses even when
    /// nothing is active, while MaxActive and CellDensity are ignored below 1.
    /// </summary>
    private static bool CheckSpawnLimits(
        LocationLivePlacerGroup group, LocationLiveCellLayerModel layer, LocationLivePlacerInstance instance)
    {
        var manager = group.PlacerManagerDescription;
        var active = group.GetCurrentActive();
        // A compound manager counts the landmarks of this one instance, any other the objects of
        // the whole layer.
        var density = manager.Compound ? instance.LandmarkObjects.Count : layer.LocationObjects.Count;
        var refusal = manager.Spawn.MaxActive >= 1 && active >= manager.Spawn.MaxActive ? "failed: max_active limit"
            : active >= group.Budget ? "failed: available budget limit"
            : manager.Spawn.CellDensity >= 1 && density >= manager.Spawn.CellDensity ? "failed: cell_density limit"
            : null;
        if (refusal is not null)
            instance.SetAcquirementReason(refusal);
        return refusal is null;
    }

    /// <summary>Orders the layer's instances and keeps those that pass their managers' probabilities.</summary>
    private void DrawInstances(LocationLiveCellLayerModel layer)
    {
        var group = layer.PlacerGroup;
        var isCompound = group.PlacerManagerDescription.Compound;
        _passed.Clear();
        _undrawn.Clear();
        _undrawn.AddRange(layer.PlacerInstances);
        while (_undrawn.Count > 0)
        {
            // Each turn takes one instance out, so the loop ends with the list empty. The order
            // matters because limits are used up first come, first served: a weight favours an
            // early place and excludes nobody. Without randomization the layer's own order is
            // kept.
            var instance = !IsRandom ? _undrawn[0]
                : isCompound ? world.Random.Choice(_undrawn, static one => one.PreviousCompoundInstructionWeight)
                : world.Random.Choice(_undrawn);
            _undrawn.Remove(instance);
            // The second roll is made only if the first passes, so the chances multiply: 0.5 for
            // the shared manager and 0.4 for its own let an instance through with 0.2.
            if (group.SharedPlacerGroup is { } shared && !Probability(shared.PlacerManagerDescription.Spawn.Probability))
                instance.SetAcquirementReason("failed: shared pm probability");
            else if (!Probability(group.PlacerManagerDescription.Spawn.Probability))
                instance.SetAcquirementReason("failed: pm probability");
            else
                _passed.Add(instance);
        }
    }

    /// <summary>
    /// Without randomization, or with a chance of 1 or more, it passes without drawing a random
    /// number.
    /// </summary>
    private bool Probability(double chance) => !IsRandom || chance >= 1 || chance >= world.Randoms.EngineValue();

    private void Spawn(LocationLivePlacerInstance instance)
    {
        var isCompound = instance.PlacerGroup.PlacerManagerDescription.Compound;
        CollectPlaceable(instance, isCompound);
        if (_placeable.Count == 0)
        {
            instance.SetAcquirementReason("failed: no conditional items");
        }
        else if (isCompound)
        {
            SpawnLandmark(instance);
        }
        else
        {
            // With randomization at most one item of the instance spawns; without it, each
            // placeable item is tried.
            if (IsRandom)
                ChooseOnePlaceable();
            instance.SetAcquirementReason("processed");
            SpawnPlaceable(null);
        }
    }

    private void CollectPlaceable(LocationLivePlacerInstance instance, bool isCompound)
    {
        _placeable.Clear();
        foreach (var item in instance.ItemList)
        {
            // The inner probability is rolled last, and only for compound instances; elsewhere the
            // weights decide between the items.
            if (item.SpawnedLocationObject is not null)
                item.SetAcquirementReason("failed: already spawned");
            else if (!item.CheckSpawnConditions())
                item.SetAcquirementReason("failed: conditionals");
            else if (isCompound && !Probability(item.InnerProbability))
                item.SetAcquirementReason("failed: inner probability");
            else
                _placeable.Add(item);
        }
    }

    private void ChooseOnePlaceable()
    {
        // Blocked items leave before the weighted choice, since one that won it would leave the
        // instance with nothing to spawn. Walking from the end lets an item be removed without
        // skipping another.
        for (var i = _placeable.Count - 1; i >= 0; i--)
        {
            if (!_placeable[i].CheckPointsGroupItem(afterPlacer: false))
                _placeable.FastRemoveReorder(i).SetAcquirementReason("failed: no free point");
        }

        // A single item needs no draw, and with none left the spawn loop has nothing to do.
        if (_placeable.Count <= 1)
            return;

        // With weights 1 and 3 the second item is chosen three times out of four.
        var chosen = world.Random.Choice(_placeable, static item => item.LatestInstructionWeight);
        foreach (var item in _placeable)
        {
            if (item != chosen)
                item.SetAcquirementReason("failed: choice of item weight");
        }

        _placeable.Clear();
        _placeable.Add(chosen);
    }

    private void SpawnLandmark(LocationLivePlacerInstance instance)
    {
        // Asked before the landmark is created, so that none is made when no item has a free
        // point. One such item is enough.
        if (!_placeable.Exists(static item => item.CheckPointsGroupItem(afterPlacer: false)))
        {
            instance.SetAcquirementReason("failed: no free points");
            return;
        }

        var landmark = location.Landmarks.CreateLandmark();
        landmark.GetOrCreatePlacer();
        if (instance.FirstLandmarkDescription is { } kind)
            landmark.SetLandmarkDescription(kind);
        // Mixes which item claims its points first, and so which one settles the landmark's
        // position.
        if (IsRandom)
            world.Random.Shuffle(_placeable);

        instance.SetAcquirementReason("processed");
        SpawnPlaceable(landmark);
        // Read after the spawn loop, when the items carry their final reasons for the message. The
        // error stops nothing: the landmark is placed either way.
        if (landmark.LocationObjects.Count == 0)
            DevelopmentBuild.Error(DescribeEmptyLandmark(landmark, instance));
        location.Landmarks.PlaceLandmarkToLocation(landmark);
    }

    private void SpawnPlaceable(LocationLandmarkModel? landmark)
    {
        SpawnParameters? parameters = null;
        // Runs from the end of the list: of three items, order 1 is index 2 and order 3 is index
        // 0.
        for (var order = 1; order <= _placeable.Count; order++)
        {
            var item = _placeable[^order];
            item.SetAcquirementOrderNumber(order, _placeable.Count);

            // The points that lead to a landmark are locked by its first object; the others need only their own.
            if (!item.CheckPointsGroupItem(afterPlacer: landmark is not null))
            {
                item.SetAcquirementReason("failed: no free point");
                continue;
            }

            // Created at the first item that passes the point check, not simply the first in the
            // list, so a refused item can't fix the landmark's position. The same object then
            // serves the remaining items.
            parameters ??= StartSpawning(item, landmark);
            // Flag and range are overwritten for each item, so that one item's own rotation
            // doesn't carry over to the next.
            parameters.OverrideRotation = item.TryGetSelfRotationOverrideOfGenItem(out var min, out var max);
            (parameters.RotationMin, parameters.RotationMax) = (min, max);
            item.SetAcquirementReason("spawned");
            item.ApplySpawn(parameters, landmark);
        }
    }

    /// <summary>The first item of a landmark settles where the whole of it stands and how it is turned.</summary>
    private SpawnParameters StartSpawning(LocationLivePlacerInstanceItem first, LocationLandmarkModel? landmark)
    {
        var parameters = new SpawnParameters { UseLivePoolTemplateObject = true };
        if (landmark is null)
            return parameters;

        landmark.SetPosition(first.PlacerPosition);
        if (first.TryGetOverriderRotationOfPlacerManagerItem(out var pivot, out var min, out var max))
        {
            parameters.OverrideRotationRel = true;
            parameters.OverrideRotationRelPos = pivot;
            // The angle is drawn once and stays in the shared parameters, so the objects of a
            // landmark get the same turn about the same pivot.
            parameters.OverrideRotationRelRot = world.Randoms.EngineRange(min, max);
        }

        return parameters;
    }

    private static string DescribeEmptyLandmark(LocationLandmarkModel landmark, LocationLivePlacerInstance instance)
    {
        var items = instance.ItemList.Select(item => $"{item.GenItemId}/{item.GenItemPos.ToStringCompact()}({item.AcquirementReason})");
        return $"Landmarks: no objects in landmark {landmark.Description?.Id}\npm: {instance.PlacerGroup.PlacerManagerDescription.Id}\n"
            + $"items: {instance.ItemCount}\n{string.Join('\n', items)}\n";
    }
}
