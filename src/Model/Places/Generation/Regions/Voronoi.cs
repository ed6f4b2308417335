namespace Murvel.Model.Places;

/// <summary>An open-air location divided into regions. Its points (x, y) stand for the world's (x, 0, y).</summary>
public sealed class Voronoi
{
    public List<Region> Regions { get; } = [];

    public List<Edge> Edges { get; } = [];

    public List<Vertex> Vertices { get; } = [];

    public List<Road> Roads { get; } = [];

    /// <summary>Joins two neighbours.</summary>
    public Road AddRoad(Region a, Region b, RoadType type = RoadType.Tree)
    {
        var edge = a.GetEdgeTo(b) ?? throw new ArgumentException("A road joins neighbours only.", nameof(b));
        var road = new Road([a, b], edge, type);
        a.Roads.Add(road);
        b.Roads.Add(road);
        edge.CrossedRoad = road;
        Roads.Add(road);
        return road;
    }
}
