/*
 * Holds the course of one road as points, draws it with two lines of which SetState enables one,
 * and turns a share of the way into a position. Generate gets the points from the pathfinder,
 * copies them to both lines and has MakeSegments cut them into straight pieces. GetPosition works
 * on these pieces alone, so it follows the drawn course.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>One drawn road, from a place to the next stop. It looks different where the player runs.</summary>
public sealed class RoadController : ControllerBase
{
    private readonly List<RoadSegment> _segments = [];
    private readonly List<Vector3> _positions = [];

    [Authored] private float _curveOffsetCoeff = 0.2f;
    [Authored] private float _curvePartsLength = 15;
    [Authored] private int _maxCurveParts = 3;
    [Authored] private int _minCurveParts = 1;
    [Authored] private int _catmullRomSlices = 3;
    [Authored] private float _pointMinDist = 3;

    [Authored] public LineRenderer WalkLineRenderer { get; private set; }

    [Authored] public LineRenderer RunLineRenderer { get; private set; }

    public IReadOnlyList<Vector3> Positions => _positions;

    /// <param name="sign">1 or -1: to which side it bends first.</param>
    public void Generate(Vector3 from, Vector3 to, int sign, bool isRun, PathfindingManager pathfindingManager)
    {
        pathfindingManager.BuildGlobalMapRoad(_positions, from, to, sign, new RoadShape(
            _curveOffsetCoeff, _curvePartsLength, _minCurveParts, _maxCurveParts, _catmullRomSlices, _pointMinDist));
        // Over open water there is no ground for the points between.
        if (_positions.Count < 2)
            _positions.AddRange(_positions.Count == 0 ? [from, to] : [to]);
        // Both lines get the points, so SetState can switch between them later without a new path.
        Show(WalkLineRenderer);
        Show(RunLineRenderer);
        SetState(isRun);
        MakeSegments(_positions);
    }

    public void SetState(bool isRun) => (WalkLineRenderer.Enabled, RunLineRenderer.Enabled) = (!isRun, isRun);

    /// <summary>
    /// Empties the lines but keeps the points and segments, so GetPosition still answers.
    /// </summary>
    public void Clear()
    {
        WalkLineRenderer.Enabled = RunLineRenderer.Enabled = false;
        WalkLineRenderer.Points.Clear();
        RunLineRenderer.Points.Clear();
    }

    /// <summary>
    /// Four points give three segments; fewer than two give none, and GetPosition then returns
    /// null.
    /// </summary>
    public void MakeSegments(IReadOnlyList<Vector3> positions)
    {
        _segments.Clear();
        for (var i = 1; i < positions.Count; i++)
            _segments.Add(new RoadSegment(positions[i - 1], positions[i]));

        var (sum, start) = (_segments.Sum(static segment => segment.Distance), 0f);
        foreach (var segment in _segments)
        {
            // Pieces of 30, 50 and 20 metres get the shares 0 to 0.3, 0.3 to 0.8 and 0.8 to 1. The
            // last end is set to exactly 1, as the added fractions may miss it by rounding.
            var end = segment == _segments[^1] ? 1 : start + segment.Distance / sum;
            segment.SetNormalized(start, end);
            start = end;
        }
    }

    /// <param name="normalizedPosition">0 to 1 of the way.</param>
    /// <returns>Null before the road is drawn.</returns>
    public Vector3? GetPosition(float normalizedPosition)
    {
        if (_segments.Count == 0)
            return null;
        // Shares outside 0 to 1 are held at the ends, so nothing is placed beyond the road.
        if (normalizedPosition <= 0)
            return _segments[0].GetPosition(0);
        if (normalizedPosition >= 1)
            return _segments[^1].GetLastPosition();
        foreach (var segment in _segments)
        {
            // A share on the border of two segments lies in both, and the earlier one answers.
            if (segment.Contains(normalizedPosition))
                return segment.GetPosition(normalizedPosition);
        }

        // Reached when no segment holds the share, as with NaN, which fails each comparison above.
        return _segments[^1].GetLastPosition();
    }

    private void Show(LineRenderer line)
    {
        line.Points.Clear();
        line.Points.AddRange(_positions);
    }
}
