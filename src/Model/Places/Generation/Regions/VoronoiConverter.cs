/*
 * Builds a graph from loose cells: AddRegion looks up each corner and side by position and creates
 * it only if it is missing, so cells that touch end up holding the same objects. A side with two
 * regions then makes them neighbours. Steps to the border are counted while points still lie
 * between 0 and the diagram's size; after that everything moves by the offset, and outlines are
 * taken from the moved corners.
 */
using System.Numerics;

namespace Murvel.Model.Places;

/// <summary>Turns separate polygons into a graph in which neighbours share their corners and sides.</summary>
public static class VoronoiConverter
{
    public static Voronoi Convert(VoronoiDiagram diagram, Vector2 offset)
    {
        var voronoi = new Voronoi();
        foreach (var (site, polygon) in diagram.Sites.Zip(diagram.Polygons))
            AddRegion(voronoi, site, polygon);

        foreach (var edge in voronoi.Edges.Where(edge => !edge.IsBorder))
        {
            edge.regions[0].regions.Add(edge.regions[1]);
            edge.regions[1].regions.Add(edge.regions[0]);
        }

        // The test compares with 0 and the diagram's size, so it has to run before the offset is
        // added.
        var border = voronoi.Vertices.FindAll(vertex => IsOnBorder(vertex.p, diagram.Size));
        foreach (var (vertex, steps) in Graphs.Spread(border, vertex => vertex.vertices))
            vertex.distToBorder = steps;
        foreach (var (region, steps) in Graphs.Spread(border.SelectMany(vertex => vertex.regions), region => region.regions))
            region.distToBorder = steps;

        foreach (var vertex in voronoi.Vertices)
            vertex.p += offset;
        foreach (var region in voronoi.Regions)
        {
            region.center += offset;
            region.Polygon = [.. region.vertices.Select(vertex => vertex.p)];
            region.center2 = GeometryFunctions.Mean(region.Polygon);
            region.lb = region.Polygon.Aggregate(Vector2.Min);
            region.rt = region.Polygon.Aggregate(Vector2.Max);
        }

        return voronoi;
    }

    public static Vertex GetOrCreateVertex(Voronoi voronoi, Vector2 p)
    {
        foreach (var vertex in voronoi.Vertices)
        {
            // Two cells may give the same corner with slightly different coordinates: 10.00005 and
            // 10 become one corner, the one added first.
            if (Approximately(vertex.p, p))
                return vertex;
        }

        voronoi.Vertices.Add(new Vertex(p));
        return voronoi.Vertices[^1];
    }

    public static Edge GetOrCreateEdge(Voronoi voronoi, Vector2 p0, Vector2 p1)
    {
        var (from, to) = (GetOrCreateVertex(voronoi, p0), GetOrCreateVertex(voronoi, p1));
        // Both ends list each other, so the neighbouring cell finds the side even though it passes
        // the corners in the opposite order.
        if (from.vertices.Contains(to))
            return from.GetEdgeTo(to);

        var edge = new Edge(from, to);
        from.edges.Add(edge);
        from.vertices.Add(to);
        to.edges.Add(edge);
        to.vertices.Add(from);
        voronoi.Edges.Add(edge);
        return edge;
    }

    public static bool Approximately(float a, float b) => MathF.Abs(a - b) < 0.0001f;

    public static bool Approximately(Vector2 u, Vector2 v) => Approximately(u.X, v.X) && Approximately(u.Y, v.Y);

    private static bool IsOnBorder(Vector2 p, Vector2 size) =>
        Approximately(p.X, 0) || Approximately(p.X, size.X) || Approximately(p.Y, 0) || Approximately(p.Y, size.Y);

    private static void AddRegion(Voronoi voronoi, Vector2 site, List<Vector2> polygon)
    {
        var region = new Region(site);
        voronoi.Regions.Add(region);
        for (var i = 0; i < polygon.Count; i++)
        {
            // The remainder closes the ring: with 4 corners, the side at index 3 leads from corner
            // 3 back to corner 0.
            var edge = GetOrCreateEdge(voronoi, polygon[i], polygon[(i + 1) % polygon.Count]);
            var vertex = GetOrCreateVertex(voronoi, polygon[i]);
            vertex.regions.Add(region);
            region.vertices.Add(vertex);
            edge.regions.Add(region);
            region.edges.Add(edge);
        }
    }
}
