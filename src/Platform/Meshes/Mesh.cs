using System.Numerics;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Meshes;

/// <summary>
/// Triangles, clockwise when seen from their front. They live in memory and go to the graphics card when they are first drawn.
/// </summary>
public sealed class Mesh
{
    private static int _made;

    private Bounds _bounds;

    /// <summary>None while they are packed.</summary>
    private volatile Corners? _corners;
    private PackedCorners? _packed;

    /// <param name="parts">For each material slot, where its indices begin; one part when it is left out.</param>
    public Mesh(Vertex[] vertices, int[] indices, int[]? parts = null, Skin? skin = null)
    {
        _corners = new Corners(vertices, indices);
        Parts = parts ?? [0];
        Skin = skin;
        Changed();
    }

    public Vertex[] Vertices => Unpacked.Vertices;

    public int[] Indices => Unpacked.Indices;

    public int VertexCount { get; private set; }

    public int IndexCount { get; private set; }

    public int[] Parts { get; }

    public Skin? Skin { get; }

    /// <summary>A second texture coordinate for each vertex, for the few shaders that read one.</summary>
    public Vector2[]? SecondUvs { get; init; }

    /// <summary>Both sides of its triangles are seen, whatever the material says.</summary>
    public bool IsThin { get; init; }

    public Bounds Bounds => _bounds;

    /// <summary>Tells meshes apart when things are sorted.</summary>
    internal int Number { get; } = Interlocked.Increment(ref _made);

    /// <summary>Counts the changes, so that the copy on the graphics card follows.</summary>
    internal int Version { get; private set; }

    /// <summary>Holds the copy on the graphics card.</summary>
    internal Rendering.MeshBuffer? Uploaded { get; set; }

    internal bool IsPacked => _corners is null;

    /// <summary>Any thread may ask; at worst two of them unpack.</summary>
    private Corners Unpacked => _corners ?? (_corners = _packed!.Unpack());

    /// <summary>
    /// One mesh with the parts of all, in their order. Those that follow bones must know the same bones: the first one's count.
    /// </summary>
    public static Mesh Combine(IReadOnlyList<Mesh> meshes)
    {
        var vertices = new Vertex[meshes.Sum(static mesh => mesh.VertexCount)];
        var indices = new int[meshes.Sum(static mesh => mesh.IndexCount)];
        var parts = new List<int>();
        var skin = meshes.FirstOrDefault(static mesh => mesh.Skin is not null)?.Skin;
        var weights = new SkinWeights[skin is null ? 0 : vertices.Length];
        var (firstVertex, firstIndex) = (0, 0);
        foreach (var mesh in meshes)
        {
            mesh.Vertices.CopyTo(vertices, firstVertex);
            mesh.Skin?.Weights.CopyTo(weights, firstVertex);
            foreach (var start in mesh.Parts)
                parts.Add(start + firstIndex);
            foreach (var index in mesh.Indices)
                indices[firstIndex++] = index + firstVertex;
            firstVertex += mesh.VertexCount;
        }

        return new Mesh(vertices, indices, [.. parts], skin is null ? null : skin with { Weights = weights })
        {
            IsThin = meshes.Any(static mesh => mesh.IsThin),
        };
    }

    /// <summary>Call this after writing into the arrays.</summary>
    public void Changed()
    {
        var corners = Unpacked;
        _packed = null;
        (VertexCount, IndexCount) = (corners.Vertices.Length, corners.Indices.Length);
        _bounds = default;
        foreach (ref readonly var vertex in corners.Vertices.AsSpan())
            _bounds = _bounds.With(vertex.Position);
        Version++;
    }

    public void Replace(Vertex[] vertices, int[] indices)
    {
        _corners = new Corners(vertices, indices);
        Changed();
    }

    /// <summary>The indices of one material slot.</summary>
    public Range IndicesOf(int part) => Parts[part]..(part + 1 < Parts.Length ? Parts[part + 1] : IndexCount);

    /// <summary>
    /// Lets its arrays take a fraction of the memory until somebody asks for them again. Don't write into arrays that were taken before.
    /// </summary>
    internal void Pack()
    {
        if (_corners is not { } corners)
            return;
        _packed ??= new PackedCorners(corners);
        _corners = null;
    }
}
