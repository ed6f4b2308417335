using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Rounds both ends of a ring that fills like a clock. The image shows a disc, whose middle something else covers.</summary>
public sealed class RadialProgressBarWithCorners : Component, IMeshEffect
{
    /// <summary>From the image's edge to the ring, in canvas units.</summary>
    [Authored] private float _cornerXOffset;

    /// <summary>The ring's thickness.</summary>
    [Authored] private float _cornerWidth = 10;

    public void Modify(UiMesh mesh)
    {
        if (Get<Image>() is not { FillMethod: FillMethod.Radial360, FillAmount: >= 0.001f and <= 0.999f, Sprite: { } sprite } image)
            return;
        var area = image.Rect.Area;
        var outer = (image.PreserveAspect ? Math.Min(area.Size.X, area.Size.Y) : area.Size.X) / 2 - _cornerXOffset;
        var start = 90f * (((int)image.FillOrigin + 3) % 4);
        var turn = image.FillClockwise ? -1 : 1;
        AddCap(start, -turn);
        AddCap(start + turn * 360 * image.FillAmount, turn);

        // Half a dot beside the filled sector's edge.
        void AddCap(float degrees, int side)
        {
            var middle = sprite.UvMin with { Y = (sprite.UvMin.Y + sprite.UvMax.Y) / 2 };
            mesh.AddQuad(new(outer - _cornerWidth, 0), new(outer, side * _cornerWidth / 2), middle, sprite.UvMax, image.Color.Packed);
            var rotation = Matrix3x2.CreateRotation(float.DegreesToRadians(degrees));
            foreach (ref var vertex in mesh.Vertices[^6..])
                vertex.Position = area.Center + Vector2.Transform(vertex.Position, rotation);
        }
    }
}
