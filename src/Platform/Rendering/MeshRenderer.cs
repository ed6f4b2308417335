using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;

namespace Murvel.Platform.Rendering;

public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    public override Bounds LocalBounds => Mesh?.Bounds ?? default;
}
