namespace Murvel.Platform.Meshes;

/// <summary>The arrays of a mesh.</summary>
internal sealed record Corners(Vertex[] Vertices, int[] Indices);
