/*
 * Adds the assigned mesh to the queue when the base class calls Fill, with an identity matrix, so
 * its vertices have to be in world coordinates.
 */
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Shows developers the walkable ground.</summary>
public sealed class NavMeshRenderPass : OverlayRenderPass
{
    [NotAuthored]
    public Mesh? NavMesh { get; set; }

    protected override void Fill(RenderQueue queue, Material material)
    {
        if (NavMesh is not null)
            queue.Add(NavMesh, 0, material, Matrix.Identity);
    }
}
