namespace Murvel.Platform.Rendering;

/// <summary>What says where the corners of triangles go.</summary>
public enum VertexKind
{
    Placed,
    Skinned,
    Screen,
    Interface,
}
