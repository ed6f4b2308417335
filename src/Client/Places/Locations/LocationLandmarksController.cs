/*
 * Creates a view for each landmark that has a description, first for those already in the model
 * and then as landmarks are added. The dictionary owns the views: removing a landmark disposes its
 * view, and Dispose unsubscribes before it disposes the rest.
 */
using Murvel.Model.Places;
using Murvel.Platform.Stages;

namespace Murvel.Client.Places;

/// <summary>Keeps a view for each of the location's landmarks.</summary>
public sealed class LocationLandmarksController
{
    private readonly Dictionary<LocationLandmarkModel, LocationLandmarkController> _views = [];
    private readonly Stage _stage;
    private readonly LocationGrid _grid;
    private readonly LocationLandmarks _landmarks;

    public LocationLandmarksController(Stage stage, LocationGrid grid, LocationLandmarks landmarks)
    {
        (_stage, _grid, _landmarks) = (stage, grid, landmarks);
        foreach (var landmark in landmarks.LandmarkList)
            TryAddLandmark(landmark);
        landmarks.OnLandmarkAdd += TryAddLandmark;
        landmarks.OnLandmarkRemove += RemoveLandmark;
    }

    public void Dispose()
    {
        _landmarks.OnLandmarkAdd -= TryAddLandmark;
        _landmarks.OnLandmarkRemove -= RemoveLandmark;
        foreach (var view in _views.Values)
            view.Dispose();
        _views.Clear();
    }

    private void TryAddLandmark(LocationLandmarkModel landmark)
    {
        // A landmark without a description is passed over, which is why RemoveLandmark accepts one
        // that has no view. Adding the same landmark twice would throw.
        if (landmark.Description is not null)
            _views.Add(landmark, new LocationLandmarkController(_stage, _grid, landmark));
    }

    private void RemoveLandmark(LocationLandmarkModel landmark)
    {
        if (_views.Remove(landmark, out var view))
            view.Dispose();
    }
}
