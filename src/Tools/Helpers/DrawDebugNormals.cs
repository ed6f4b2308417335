using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Helpers;

/// <summary>Shows which way the surface of a mesh faces. Vertices without any green in their colour are left out.</summary>
public sealed class DrawDebugNormals : SceneHelper
{
    private const float Length = 0.2f;

    public override void DrawGizmos(DebugDrawerGl lines)
    {
        if (Get<MeshRenderer>() is not { Mesh: { } mesh })
            return;

        var world = Transform.World;
        foreach (var vertex in mesh.Vertices.Where(static vertex => Color.FromPacked(vertex.Color).G > 0))
        {
            var at = world.Point(vertex.Position);
            lines.DrawLine(at, at + Length * Vector3.Normalize(world.Direction(vertex.Normal)), Color.White);
        }
    }
}
