/*
 * Queues the mesh for drawing, one entry for each part, pairing it with that part's material and
 * the object's world matrix; without a mesh nothing is queued.
 */
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;

namespace Murvel.Platform.Rendering;

public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    public override Bounds LocalBounds => Mesh?.Bounds ?? default;

    protected internal override void Draw(RenderQueue queue)
    {
        if (Mesh is null)
            return;
        for (var part = 0; part < Mesh.Parts.Length; part++)
            queue.Add(Mesh, part, MaterialOf(part), Transform.World);
    }
}
