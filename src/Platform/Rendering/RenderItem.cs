using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;

namespace Murvel.Platform.Rendering;

/// <summary>One thing to draw: a part of a mesh, once, many times or on bones, or loose triangles.</summary>
internal readonly record struct RenderItem
{
    public required Material Material { get; init; }

    public PropertyTable? Overrides { get; init; }

    public Matrix Place { get; init; }

    /// <summary>An odd number of negative scales turns the front of its triangles round.</summary>
    public bool IsMirrored { get; init; }

    public Mesh? Mesh { get; init; }

    public bool IsThin => Mesh is { IsThin: true };

    public int Part { get; init; }

    public ReadOnlyMemory<Matrix> Places { get; init; }

    public SkinnedRenderer? Skinned { get; init; }

    /// <summary>Of the queue's own vertices.</summary>
    public int First { get; init; }

    public int Count { get; init; }

    /// <summary>The picture on loose triangles, in place of the material's.</summary>
    public Textures.Texture? Map { get; init; }

    /// <summary>Both are loose triangles that look alike, so that one call draws them.</summary>
    public bool Continues(in RenderItem other) =>
        Mesh is null && other.Mesh is null && Material == other.Material && Map == other.Map && Overrides == other.Overrides;

    /// <summary>It can be drawn in one call with others that differ only in their place.</summary>
    public bool Repeats(in RenderItem other) =>
        Mesh is not null && Mesh == other.Mesh && Part == other.Part && Material == other.Material
        && Skinned is null && other.Skinned is null && Overrides is null && other.Overrides is null
        && IsMirrored == other.IsMirrored && Places.IsEmpty && other.Places.IsEmpty;
}
