using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Rounds both ends of a ring that fills like a clock.</summary>
public sealed class RadialProgressBarWithCorners : Component, IMeshEffect
{
    /// <summary>From the image's edge to the ring, in canvas units.</summary>
    [Authored] private float _cornerXOffset;

    /// <summary>The ring's thickness.</summary>
    [Authored] private float _cornerWidth = 10;

    public void Modify(UiMesh mesh)
    {
        if (Get<Image>() is not { FillMethod: FillMethod.Radial360, FillAmount: >= 0.001f and <= 0.999f } image)
            return;
        var area = image.Rect.Area;
        var radius = (image.PreserveAspect ? Math.Min(area.Size.X, area.Size.Y) : area.Size.X) / 2 - _cornerXOffset - _cornerWidth / 2;
        var start = 90f * (((int)image.FillOrigin + 3) % 4);
        var end = start + (image.FillClockwise ? -360 : 360) * image.FillAmount;
        if (Stage.Assets.Load<Sprite>("ui/circle(size=32)") is not { } dot)
            return;
        mesh.Use(dot.Texture);
        foreach (var degrees in (ReadOnlySpan<float>)[start, end])
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
            var (center, half) = (area.Center + new Vector2(cos, sin) * radius, new Vector2(_cornerWidth / 2));
            mesh.AddQuad(center - half, center + half, dot.UvMin, dot.UvMax, image.Color.Packed);
        }
    }
}
