using System.Numerics;
using Murvel.Shared.Randomness;
using NetTopologySuite.Geometries;
using NetTopologySuite.Triangulate;

namespace Murvel.Model.Places;

/// <summary>The cells of some sites, cut to a rectangle that begins at the origin.</summary>
public sealed class VoronoiDiagram
{
    /// <param name="random">Gives one draw per distinct site, which belongs to the sequence that layouts depend on.</param>
    public VoronoiDiagram(IEnumerable<Vector2> sites, Vector2 size, SeededRandom random)
    {
        Size = size;
        Sites = [.. sites.Distinct()];
        foreach (var _ in Sites)
            random.NextDouble();

        var bounds = new Envelope(0, size.X, 0, size.Y);
        var builder = new VoronoiDiagramBuilder { ClipEnvelope = bounds };
        builder.SetSites([.. Sites.Select(site => new Coordinate(site.X, site.Y))]);

        // The library answers in an order of its own, and may reach beyond the rectangle that it was given.
        var factory = new GeometryFactory();
        var cells = builder.GetDiagram(factory).Geometries.ToDictionary(cell => ToVector((Coordinate)cell.UserData));
        var rectangle = factory.ToGeometry(bounds);
        Polygons = [.. Sites.Select(site => GetCorners(Cut(cells[site], rectangle)))];
    }

    public Vector2 Size { get; }

    public IReadOnlyList<Vector2> Sites { get; }

    /// <summary>The corners of each site's cell: counter-clockwise, beginning with the leftmost.</summary>
    public IReadOnlyList<List<Vector2>> Polygons { get; }

    private static Vector2 ToVector(Coordinate point) => new((float)point.X, (float)point.Y);

    private static Geometry Cut(Geometry cell, Geometry rectangle) =>
        rectangle.EnvelopeInternal.Contains(cell.EnvelopeInternal) ? cell : cell.Intersection(rectangle);

    /// <summary>Fixes direction and first corner, so that a layout doesn't depend on the library's habits.</summary>
    private static List<Vector2> GetCorners(Geometry cell)
    {
        var ring = cell.Coordinates;
        if (!NetTopologySuite.Algorithm.Orientation.IsCCW(ring))
            Array.Reverse(ring);

        // The ring repeats its first corner at the end; where four cells meet, it holds a corner twice as well.
        var points = Array.ConvertAll(ring, ToVector);
        var corners = points.Skip(1).Where((point, before) => !VoronoiConverter.Approximately(point, points[before])).ToList();
        var first = corners.IndexOf(corners.MinBy(corner => (corner.X, corner.Y)));
        return [.. corners[first..], .. corners[..first]];
    }
}
