using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Selection;

namespace Murvel.Model.Places;

/// <summary>The road lines that the scene has laid over the terrain. They are not saved.</summary>
public sealed class LocationRoads(World world)
{
    private readonly List<LocationRoadObject> _roadObjects = [];
    private readonly AiLastSelection<Vector3> _queryRandomPoint = new();

    public LocationRoadObject AddRoadObject()
    {
        var road = new LocationRoadObject();
        _roadObjects.Add(road);
        return road;
    }

    public void RemoveRoadObject(LocationRoadObject roadObject) => _roadObjects.Remove(roadObject);

    /// <summary>A random road point in the ring between the two horizontal distances.</summary>
    /// <param name="countFarPointsAtLowChange">With no point in the ring, one of the nearest beyond it will do.</param>
    public bool TryGetRandomPoint(Vector3 from, float minRange, float maxRange, bool countFarPointsAtLowChange, out Vector3 result)
    {
        _queryRandomPoint.Clear();
        foreach (var point in _roadObjects.SelectMany(road => road.BezierPoints).SelectMany(line => line))
        {
            if (point.IsInRangeXZ(from, minRange))
                continue;

            if (point.IsInRangeXZ(from, maxRange))
                _queryRandomPoint.Add(point, world.Randoms.EngineValue());
            else if (countFarPointsAtLowChange)
                _queryRandomPoint.Add(point, world.Randoms.EngineRange(-1f, -0.8f) * (point - from).SqrMagnitudeXZ());
        }

        result = _queryRandomPoint.Count > 0 ? _queryRandomPoint.Max.Data : Vector3.Zero;
        return _queryRandomPoint.Count > 0;
    }
}
