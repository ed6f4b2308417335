using System.Numerics;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Places;

/// <summary>The grass of one square, which is drawn as one mesh.</summary>
public sealed class ClusterData(Vector3 position)
{
    public PlaneGrassMeshData MeshData { get; } = new();

    public Vector3 Position => position;

    /// <summary>The spots where grass grows.</summary>
    public List<(Vector3 Place, Color Color)> Spots { get; } = [];
}
