using System.Numerics;

namespace Murvel.Platform.Meshes;

public sealed partial class Shape
{
    /// <summary>Metres within which two solids stand at one height.</summary>
    private const float Storey = 0.5f;

    /// <summary>
    /// One of the pieces, alike in size, in which it comes apart: from the top down and from the outside in, so that nothing is left in
    /// the air. Its solids stay whole.
    /// </summary>
    public Shape Piece(int index, int count)
    {
        var solids = new List<(float Storey, float Range, float Area, List<Face> Faces)>();
        foreach (var faces in FindSolids())
        {
            var low = faces.Min(face => Math.Min(Math.Min(_points[face.A].Y, _points[face.B].Y), _points[face.C].Y));
            var middle = faces.Aggregate(Vector3.Zero, (sum, face) => sum + CenterOf(face)) / faces.Count;
            solids.Add((MathF.Round(low / Storey), new Vector2(middle.X, middle.Z).Length(), faces.Sum(AreaOf), faces));
        }

        var whole = solids.Sum(static solid => solid.Area);
        var (gone, piece) = (0f, new Shape());
        piece._points.AddRange(_points);
        piece._weights.AddRange(_weights);
        foreach (var (_, _, area, faces) in solids.OrderByDescending(static solid => solid.Storey).ThenByDescending(static solid => solid.Range))
        {
            // The last solid stays until the end, however big it is.
            gone += area;
            if (Math.Clamp((int)MathF.Ceiling((gone / whole * count) - 0.01f) - 1, 0, count - 1) == index)
                piece._faces.AddRange(faces);
        }

        return piece;
    }

    /// <summary>The faces of each solid, which share its points with no other.</summary>
    private IEnumerable<List<Face>> FindSolids()
    {
        var owners = Enumerable.Range(0, _points.Count).ToArray();
        foreach (var face in _faces)
        {
            owners[OwnerOf(face.B)] = OwnerOf(face.A);
            owners[OwnerOf(face.C)] = OwnerOf(face.A);
            if (!face.IsTriangle)
                owners[OwnerOf(face.D)] = OwnerOf(face.A);
        }

        return _faces.GroupBy(face => OwnerOf(face.A), static (_, faces) => faces.ToList());

        int OwnerOf(int point)
        {
            while (owners[point] != point)
                point = owners[point] = owners[owners[point]];
            return point;
        }
    }

    private float AreaOf(Face face) =>
        (Vector3.Cross(_points[face.B] - _points[face.A], _points[face.C] - _points[face.A]).Length()
            + (face.IsTriangle ? 0 : Vector3.Cross(_points[face.C] - _points[face.A], _points[face.D] - _points[face.A]).Length())) / 2;
}
