/*
 * Collects the lines of one road in the order they are added, copying each into a list of its own,
 * so later changes to the caller's sequence don't reach it.
 */
using System.Numerics;

namespace Murvel.Model.Places;

/// <summary>The lines of one road.</summary>
public sealed class LocationRoadObject
{
    private readonly List<IReadOnlyList<Vector3>> _lines = [];

    public IReadOnlyList<IReadOnlyList<Vector3>> BezierPoints => _lines;

    public void AddPoints(IEnumerable<Vector3> points) => _lines.Add([.. points]);

    public void AddBezierPoints(IEnumerable<Vector3> bezierPoints) => AddPoints(bezierPoints);
}
