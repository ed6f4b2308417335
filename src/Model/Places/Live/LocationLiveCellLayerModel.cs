using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Places;

/// <summary>The unit of life: what one placer manager has spawned in one cell, and when.</summary>
public sealed class LocationLiveCellLayerModel : LiveAcquirement
{
    private readonly LocationLiveCellLayerData _data;
    private readonly LocationLive _live;
    private readonly LocationModel _location;
    private readonly World _world;
    private readonly List<LocationObjectModel> _locationObjects = [];

    /// <summary>The time of the last activation; 0 if there was none.</summary>
    private double _ts;

    public LocationLiveCellLayerModel(
        LocationLiveCellLayerData data, LocationLivePlacerGroup group, LocationLiveCellModel cell, LocationLive live,
        LocationModel location, World world)
    {
        _data = data;
        PlacerGroup = group;
        LiveCell = cell;
        _live = live;
        _location = location;
        _world = world;
        _ts = data.Ts >= 1 ? cell.StartTs + data.Ts : 0;

        // The scene cools the layer on its first tick if the player is elsewhere.
        IsLifeExists = IsActiveInHeating = !IsLifeTimeEnded();
    }

    public LocationLivePlacerGroup PlacerGroup { get; }

    public LocationLiveCellModel LiveCell { get; }

    /// <summary>Those with a candidate in this layer.</summary>
    public List<LocationLivePlacerInstance> PlacerInstances { get; } = [];

    public IReadOnlyList<LocationObjectModel> LocationObjects => _locationObjects;

    public LandmarkObjectMap LandmarkObjects { get; } = [];

    /// <summary>It holds objects or is hot.</summary>
    public bool IsLifeExists { get; private set; }

    /// <summary>Hot: the player is near.</summary>
    public bool IsActiveInHeating { get; private set; }

    /// <summary>The player is so near that a removal would be seen.</summary>
    public bool IsLockedByExecutionLayer { get; private set; }

    private double LifeTime => PlacerGroup.PlacerManagerDescription.Update.LifeTimePeriod;

    public double GetAgeTime() => _world.TsNow.Now - _ts;

    public bool IsLifeTimeEnded() => GetAgeTime() > LifeTime;

    public double GetOfflineEndTs() => _ts + LifeTime;

    public void GetTickingTimerView(out double timer, out double lifeTime)
    {
        lifeTime = LifeTime;
        timer = Math.Max(0, lifeTime - GetAgeTime());
    }

    public void SetHeatActivity(bool active)
    {
        IsActiveInHeating = active;
        UpdateLifeActivation();
    }

    public void SetLockedByExecutionLayer(bool locked) => IsLockedByExecutionLayer = locked;

    public void AddActivationRunTime(double seconds) => SetTs(_ts + seconds);

    public void SaveActivationTime() => SetTs(_world.TsNow.Now);

    public void ResetActivationTime()
    {
        _ts = 0;
        _data.Ts = 0;
    }

    /// <summary>A fight or a harvest in an old layer gives it back a share of its life time.</summary>
    public void RefreshActivationTimeOnBudgetConsume()
    {
        var share = PlacerGroup.PlacerManagerDescription.Update.RefreshLifeTimeModifier;
        var excess = GetAgeTime() - LifeTime * (1 - share);
        if (share > 0 && excess > 0)
            AddActivationRunTime(excess);
    }

    /// <returns>The group's budget before the take.</returns>
    public int TakeBudget()
    {
        RefreshActivationTimeOnBudgetConsume();
        return PlacerGroup.TakeBudget();
    }

    public void Register(LocationObjectModel item)
    {
        _locationObjects.Add(item);
        PlacerGroup.Register(item);
        UpdateLifeActivation();
    }

    public void Unregister(LocationObjectModel item)
    {
        PlacerGroup.Unregister(item);
        _locationObjects.Remove(item);
        UpdateLifeActivation();
    }

    public void RegisterLandmarkPair(LocationLandmarkModel landmark, LocationObjectModel item)
    {
        LandmarkObjects.Register(landmark, item);
        PlacerGroup.RegisterLandmarkPair(landmark, item);
    }

    public void UnregisterLandmarkPair(LocationLandmarkModel landmark, LocationObjectModel item)
    {
        PlacerGroup.UnregisterLandmarkPair(landmark, item);
        LandmarkObjects.Unregister(landmark, item);
    }

    public bool SearchPlacerInstanceItem(string genItemId, Vector3 position, [NotNullWhen(true)] out LocationLivePlacerInstanceItem? item)
    {
        foreach (var instance in PlacerInstances)
        {
            if (instance.SearchPlacerInstanceItem(genItemId, position, out item))
                return true;
        }

        item = null;
        return false;
    }

    /// <summary>Removes the layer's objects, and with one of a landmark all others of that landmark, in whichever cell.</summary>
    public void TestClear()
    {
        // Each removal takes the object out of these lists, through its live placer.
        while (_locationObjects.Count > 0)
        {
            var item = _locationObjects[0];
            if (item.LocationObjectLivePlacer?.Landmark is not { } landmark)
            {
                _location.RemoveLocationObject(item);
                continue;
            }

            while (landmark.LocationObjects.Count > 0)
                _location.RemoveLocationObject(landmark.LocationObjects[0]);
        }
    }

    private void SetTs(double ts)
    {
        _ts = ts;
        _data.Ts = (int)(ts - LiveCell.StartTs);
    }

    private void UpdateLifeActivation()
    {
        var exists = _locationObjects.Count > 0 || IsActiveInHeating;
        if (exists == IsLifeExists)
            return;

        IsLifeExists = exists;
        _live.SendLiveCellLayerLifeActivationChanged(this);
    }
}
