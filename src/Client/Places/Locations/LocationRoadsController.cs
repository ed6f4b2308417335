/*
 * Adds roads to the location's LocationRoads and remembers them, so that Dispose takes out just
 * those. The constructor makes one from the described point set if that exists and has points;
 * terrain splines can add a further one later.
 */
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>Tells the model where the roads run, so that creatures can be sent along them.</summary>
public sealed class LocationRoadsController
{
    private readonly List<LocationRoadObject> _roadObjects = [];
    private readonly LocationRoads _roads;

    public LocationRoadsController(LocationModel location)
    {
        _roads = location.Roads;
        if (location.LocationPointSets.TryGetValue(location.Description.RoadPointSetGroup, out var points) && points.Count > 0)
            AddRoad().AddPoints(points);
    }

    public IReadOnlyList<LocationRoadObject> RoadObjects => _roadObjects;

    public void BuildRoadsByTerrainSplines(IEnumerable<CurveStencilMesh> splines)
    {
        // The splines share one road, which is added even if there are none. Their points are
        // converted to world space first.
        var road = AddRoad();
        foreach (var spline in splines)
            road.AddBezierPoints(spline.Points.Select(spline.Transform.ToWorld));
    }

    public void Dispose()
    {
        _roadObjects.ForEach(_roads.RemoveRoadObject);
        _roadObjects.Clear();
    }

    private LocationRoadObject AddRoad()
    {
        _roadObjects.Add(_roads.AddRoadObject());
        return _roadObjects[^1];
    }
}
