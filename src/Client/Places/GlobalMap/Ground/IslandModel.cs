using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Navigation;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Places;

/// <summary>The island of the flat map in three dimensions: its ground slopes into the sea, its mountains and woods stand on it.</summary>
public sealed class IslandModel
{
    /// <summary>Metres on a side of one mesh, so that what is out of view isn't drawn.</summary>
    private const float ChunkSize = 45;

    // Metres.
    private const float SeaDepth = 1.6f;
    private const float ShoreWidth = 4;
    private const float RoadHeight = 0.05f;
    private const float ClearingRadius = 6;

    /// <summary>Metres of land at the shore on which no road runs.</summary>
    private const float Beach = 0.6f;

    /// <summary>Metres; what is narrower is a tree.</summary>
    private const float SmallestMountain = 1.2f;
    private const int PeakSides = 6;

    /// <summary>Mountains look flat from above if they are no higher than on the flat map.</summary>
    private const float PeakStretch = 1.25f;

    private readonly Dictionary<(int, int), List<Vertex>> _chunks = [];
    private readonly Dictionary<Vector2, float> _offshore = [];
    private readonly List<NavMeshSource> _mountains = [];

    /// <param name="clearings">Where nothing may stand in the way of the view.</param>
    public IslandModel(IslandShape shape, IReadOnlyList<Vector3> clearings)
    {
        Shape = shape;
        // What stands on the ground is drawn first, so that what it hides costs nothing.
        var isInTheWay = false;
        foreach (var peak in shape.Peaks)
        {
            // The crown of a tree goes with its trunk.
            if (peak.Lift == 0)
                isInTheWay = clearings.Any(clearing => Vector3.Distance(clearing, MapScale.ToWorld(peak.Foot)) < ClearingRadius);
            if (!isInTheWay)
                AddPeak(peak);
        }

        foreach (var (a, b, c, color) in shape.Triangles.Skip(shape.GroundCount).Take(shape.RoadCount))
            Add(ChunkAt(Corner(a)), OnRoad(a), OnRoad(b), OnRoad(c), color);
        var walkable = new List<Vertex>();
        foreach (var (a, b, c, color) in shape.Triangles.Take(shape.GroundCount))
        {
            // The flat map's triangles run either way round.
            var isClockwise = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X) < 0;
            var (p, q, r) = (Corner(a), Corner(isClockwise ? b : c), Corner(isClockwise ? c : b));
            Add(ChunkAt(p), p, q, r, color);
            if (Math.Max(_offshore[a], Math.Max(_offshore[b], _offshore[c])) < -Beach)
                Add(walkable, p, q, r, color);
        }

        Meshes = [.. _chunks.Values.Select(ToMesh)];
        Walkable = [NavMeshSource.FromMesh(ToMesh(walkable), Matrix.Identity), .. _mountains];
        _chunks.Clear();
    }

    public IslandShape Shape { get; }

    public IReadOnlyList<Mesh> Meshes { get; }

    /// <summary>Where roads can run: on land, but not along the beaches or over mountains.</summary>
    public IReadOnlyList<NavMeshSource> Walkable { get; }

    /// <inheritdoc cref="IslandShape.GrassAt"/>
    public Color? GrassAt(Vector3 place) => Shape.GrassAt(MapScale.ToMap(place));

    private static Mesh ToMesh(List<Vertex> vertices) => new([.. vertices], [.. Enumerable.Range(0, vertices.Count)]);

    private static void Add(List<Vertex> mesh, Vector3 a, Vector3 b, Vector3 c, Color color)
    {
        var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        foreach (var point in (ReadOnlySpan<Vector3>)[a, b, c])
            mesh.Add(new Vertex(point, normal, Vector2.Zero, color.Packed));
    }

    private static Vector3 OnRoad(Vector2 at) => MapScale.ToWorld(at, RoadHeight);

    private List<Vertex> ChunkAt(Vector3 place)
    {
        var key = ((int)MathF.Floor(place.X / ChunkSize), (int)MathF.Floor(place.Z / ChunkSize));
        return _chunks.TryGetValue(key, out var chunk) ? chunk : _chunks[key] = [];
    }

    private Vector3 Corner(Vector2 at)
    {
        if (!_offshore.TryGetValue(at, out var offshore))
            _offshore[at] = offshore = Shape.OffshoreAt(at) * MapScale.Metres;
        return MapScale.ToWorld(at, -SeaDepth * Math.Clamp((offshore + ShoreWidth / 2) / ShoreWidth, 0, 1));
    }

    private void AddPeak(IslandShape.Peak peak)
    {
        // What sits on another peak covers it.
        var scale = MapScale.Metres * (peak.Lift > 0 ? 1.08f : 1);
        var foot = MapScale.ToWorld(peak.Foot, peak.Lift * MapScale.Metres * PeakStretch);
        var (radius, height) = (peak.Size.X * scale, peak.Size.Y * scale * PeakStretch);
        if (radius > SmallestMountain)
            _mountains.Add(new NavMeshSource(
                NavMeshShape.ModifierBox, NavMeshAreas.NotWalkable, Matrix.Move(foot), new Vector3(radius, 4, radius)));
        var (chunk, top) = (ChunkAt(foot), foot + Vector3.UnitY * height);
        var turn = Noise.At(new Vector3(peak.Foot * 0.37f, 2.5f)) * 3;
        for (var side = 0; side < PeakSides; side++)
            Add(chunk, top, Ring(side), Ring(side + 1), peak.Color);

        Vector3 Ring(int side)
        {
            var (sin, cos) = MathF.SinCos(turn + side % PeakSides * MathF.Tau / PeakSides);
            return foot + new Vector3(sin, 0, cos) * (radius * (1 + 0.18f * MathF.Sin(side % PeakSides * 2.4f + turn * 5)));
        }
    }
}
