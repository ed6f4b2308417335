/*
 * Builds one navigation mesh from a ground, random obstacles and a raised block, then measures
 * path searches and a rebuild on it. Build also prepares the start and end points, so that the
 * search for the nearest walkable place isn't timed. The searches write into one shared path
 * object, which each of them reuses.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Navigation;
using Murvel.Platform.Stages;

namespace Murvel.Benchmarks;

/// <summary>A path across 200 m by 200 m with 1,000 obstacles; a thirtieth of a frame is 1.1 ms.</summary>
[MemoryDiagnoser]
public class PathBenchmarks
{
    /// <summary>
    /// The middle of the raised block's top. Subtracting 3 from its Y gives a point on the ground,
    /// whose top is at 0.
    /// </summary>
    private static readonly Vector3 Plateau = new(100, 3, 100);

    private readonly NavMeshPath _path = new();
    private readonly (Vector3 From, Vector3 To)[] _ways = new (Vector3, Vector3)[64];
    private NavigationWorld _ground = null!;
    private NavMeshSource[] _sources = [];

    [GlobalSetup]
    public void Build()
    {
        // The fixed seed gives the same obstacles in each run, so results can be compared.
        var random = new Random(1);
        _ground = new Stage().Navigation;
        // The ground comes first, then 1,000 obstacles at 1 to 1000, then the raised block.
        _sources = new NavMeshSource[1002];
        _sources[0] = new NavMeshSource(NavMeshShape.Box, NavMeshAreas.Walkable, Matrix.Move(new Vector3(100, -0.5f, 100)), new Vector3(200, 1, 200));
        for (var i = 1; i < _sources.Length - 1; i++)
        {
            var turn = Angles.FromEuler(0, random.NextSingle() * 360, 0);
            var place = Matrix.Place(new Vector3(random.NextSingle() * 200, 1, random.NextSingle() * 200), turn, Vector3.One);
            var size = new Vector3(0.6f + 3 * random.NextSingle(), 2.5f, 0.6f + 3 * random.NextSingle());
            _sources[i] = new NavMeshSource(i % 2 == 0 ? NavMeshShape.Box : NavMeshShape.Capsule, NavMeshAreas.NotWalkable, place, size);
        }
        // The box is 2 high and its centre lies 1 below Plateau, so it reaches from 1 to 3.
        _sources[^1] = new NavMeshSource(NavMeshShape.Box, NavMeshAreas.Walkable, Matrix.Move(Plateau - Vector3.UnitY), new Vector3(4, 2, 4));
        _ground.RebuildNow(_sources);
        for (var i = 0; i < _ways.Length; i++)
        {
            // Goes from 5 to about 192 while the end goes from 195 down to about 8, so the ways
            // cross the area at different slants.
            var along = 5 + 190f * i / _ways.Length;
            var (from, to) = (new Vector3(3, 0, along), new Vector3(197, 0, 200 - along));
            _ways[i] = (_ground.Nearest(from, 10)!.Value, _ground.Nearest(to, 10)!.Value);
        }
    }

    /// <summary>
    /// The 64 has to equal the length of _ways, as it turns the time of the loop into that of one
    /// path.
    /// </summary>
    [Benchmark(OperationsPerInvoke = 64)]
    public float AcrossTheLocation()
    {
        var length = 0f;
        foreach (var (from, to) in _ways)
        {
            _ground.FindPath(from, to, _path);
            length += _path.Length;
        }
        return length;
    }

    [Benchmark]
    public NavMeshPathStatus AChaseOfFifteenMetres() => _ground.FindPath(Plateau + new Vector3(-25, -3, 0), Plateau + new Vector3(-10, -3, 0), _path);

    /// <summary>
    /// The goal is on top of the raised block, 3 above the ground on which the search starts.
    /// </summary>
    [Benchmark]
    public NavMeshPathStatus AChaseOfWhatCantBeReached() => _ground.FindPath(Plateau + new Vector3(-15, -3, 0), Plateau, _path);

    [Benchmark]
    public void RebuildAroundOneObstacle()
    {
        // The height switches between 2.5 and 3, so the sources differ from those of the previous
        // rebuild each time.
        _sources[1] = _sources[1] with { Size = _sources[1].Size with { Y = 5.5f - _sources[1].Size.Y } };
        _ground.RebuildNow(_sources);
    }
}
