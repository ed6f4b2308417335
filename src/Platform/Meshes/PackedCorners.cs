using Murvel.Platform.Storage;

namespace Murvel.Platform.Meshes;

/// <summary>The arrays of a mesh while nobody needs them.</summary>
internal sealed class PackedCorners
{
    private readonly PackedBytes _vertices;
    private readonly PackedBytes _steps;

    public PackedCorners(Corners corners)
    {
        _vertices = PackedBytes.Pack<Vertex>(corners.Vertices);
        // Most indices follow their neighbour, which only their differences show.
        var (steps, last) = (WorkArrays<int>.Rent(corners.Indices.Length), 0);
        for (var i = 0; i < corners.Indices.Length; i++)
            (steps[i], last) = (corners.Indices[i] - last, corners.Indices[i]);
        _steps = PackedBytes.Pack<int>(steps.AsSpan(0, corners.Indices.Length));
        WorkArrays<int>.Return(steps);
    }

    public Corners Unpack()
    {
        var indices = _steps.Unpack<int>();
        for (var i = 1; i < indices.Length; i++)
            indices[i] += indices[i - 1];
        return new Corners(_vertices.Unpack<Vertex>(), indices);
    }
}
