/*
 * Draws a ground rectangle as two nested quads: a darker one at full size, then the plain colour
 * inset by the rim. The corners are built in metres on the ground and then moved to map space, so
 * the rectangle turns with the map and is held inside its disc.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>A rectangle of ground on the minimap, with a dark rim, such as what a building covers.</summary>
public sealed class MinimapMeshRendererController : MinimapControllerBase
{
    /// <summary>Metres.</summary>
    private const float Rim = 0.3f;

    /// <summary>Metres along x and z.</summary>
    public Vector2 Size { get; set; } = new(2);

    public override void Draw(UiMesh mesh, in MinimapView view)
    {
        var center = Transform.Position.xz();
        // With the default 2 by 2 size, nothing is drawn once the centre is more than 1 m beyond
        // the shown radius.
        if (Vector2.Distance(center, view.Center) > view.Radius + Math.Min(Size.X, Size.Y) / 2)
            return;

        mesh.Use(null);
        AddRectangle(mesh, view, center, Size / 2, Color.Shade(-0.6f));
        AddRectangle(mesh, view, center, Size / 2 - new Vector2(Rim), Color);
    }

    private void AddRectangle(UiMesh mesh, in MinimapView view, Vector2 center, Vector2 half, Color color)
    {
        var plain = Stage.Ui.PlainUv;
        mesh.AddQuad(center - half, center + half, plain, plain, color.Packed);
        // The last six vertices are the quad just added, still in ground metres, so they are
        // converted in place.
        foreach (ref var corner in mesh.Vertices[^6..])
            corner.Position = view.Clamp(view.ToMap(corner.Position));
    }
}
