/*
 * Keeps the live landmark models of a location in step with their saved data. The constructor
 * rebuilds models from the save; new ones go through CreateLandmark and then
 * PlaceLandmarkToLocation. Until that second step a landmark has a saved entry but can't be found
 * or listed here.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Places;

/// <summary>The landmarks of a location.</summary>
public sealed class LocationLandmarks
{
    private readonly LocationLandmarksData _data;
    private readonly LocationModel _location;
    private readonly World _world;
    private readonly OrderedDictionary<string, LocationLandmarkModel> _landmarks = [];

    public LocationLandmarks(LocationGeneratedData generated, LocationModel location, World world)
    {
        _data = generated.Landmarks;
        _location = location;
        _world = world;
        foreach (var (id, saved) in _data.Landmarks)
            _landmarks.Add(id, new LocationLandmarkModel(id, saved, location, world));
    }

    public event Action<LocationLandmarkModel>? OnLandmarkAdd;

    public event Action<LocationLandmarkModel>? OnLandmarkRemove;

    public IReadOnlyList<LocationLandmarkModel> LandmarkList => _landmarks.Values;

    public int Count => _landmarks.Count;

    /// <summary>The landmark is saved from now on, but is announced only by <see cref="PlaceLandmarkToLocation"/>.</summary>
    public LocationLandmarkModel CreateLandmark()
    {
        var id = _world.WorldObjectSystem.GenerateInstanceId();
        // The same data object goes into the save and the model, so later changes to the model are
        // saved without copying.
        return new LocationLandmarkModel(id, _data.Landmarks[id] = new LandmarkObjectData(), _location, _world);
    }

    public void PlaceLandmarkToLocation(LocationLandmarkModel landmark)
    {
        // Added before the event, so handlers can already find it by id. Placing the same landmark
        // twice throws.
        _landmarks.Add(landmark.InstanceId, landmark);
        OnLandmarkAdd?.Invoke(landmark);
    }

    public void RemoveLandmarkFromLocation(LocationLandmarkModel landmark)
    {
        // Announced first, while the landmark is still listed and its data still saved, so
        // handlers can look it up.
        OnLandmarkRemove?.Invoke(landmark);
        landmark.RemoveFromLocation();
        _data.Landmarks.Remove(landmark.InstanceId);
        _landmarks.Remove(landmark.InstanceId);
    }

    public void PlaceToWorld(LocationModel location)
    {
        foreach (var landmark in _landmarks.Values)
            landmark.PlaceToWorld(location);
    }

    public bool TryGetLandmarkByInstanceId(string instanceId, [NotNullWhen(true)] out LocationLandmarkModel? landmark) =>
        _landmarks.TryGetValue(instanceId, out landmark);

    /// <summary>Removes those that hold no object.</summary>
    public void ClearInvalidLandmarks()
    {
        // The copy is needed because removal changes the dictionary being walked. Loaded landmarks
        // start with no objects, so call this only after their objects have been registered again,
        // or they would be removed too.
        foreach (var landmark in _landmarks.Values.Where(landmark => landmark.LocationObjects.Count == 0).ToList())
            RemoveLandmarkFromLocation(landmark);
    }
}
