using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>An icon on the minimap. The templates in "minimap" have one.</summary>
public sealed class MinimapSpriteRendererController : MinimapControllerBase
{
    /// <summary>Metres within the show distance over which a pin fades.</summary>
    private const float PinAlphaOffset = 5;

    public Sprite? Sprite { get; set; }

    /// <summary>Units of the interface, however much ground the minimap shows.</summary>
    public float Size { get; set; } = 24;

    /// <summary>Off for one that points where its object looks.</summary>
    public bool FixedAngle { get; set; } = true;

    /// <summary>It stays at the edge when it is out of sight. Read when it is switched on.</summary>
    public bool PinOnMinimap { get; set; }

    /// <summary>What it looks like there, if it has a picture for that.</summary>
    public Sprite? PinSprite { get; set; }

    /// <summary>Metres; 0 for any distance.</summary>
    public float PinShowDistance { get; set; }

    /// <summary>Makes a pin an ordinary icon.</summary>
    [NotAuthored] public bool PinOnMinimapDisabled { get; set; }

    public bool HasPin => PinOnMinimap && !PinOnMinimapDisabled;

    /// <param name="distance">Metres from the player.</param>
    public float GetPinAlpha(float distance) => PinShowDistance <= 0 ? 1
        : distance > PinShowDistance ? 0
        : Math.Min(1, 1 - (distance - Math.Max(0, PinShowDistance - PinAlphaOffset)) / PinAlphaOffset);

    public override void Draw(UiMesh mesh, in MinimapView view)
    {
        var at = view.ToMap(Transform.Position.xz());
        if (!HasPin && at.Length() <= view.Edge - Size / 4)
            DrawAt(mesh, at, 1);
    }

    public void DrawAt(UiMesh mesh, Vector2 at, float alpha, bool atEdge = false)
    {
        if ((atEdge ? PinSprite ?? Sprite : Sprite) is not { } sprite)
            return;

        var half = new Vector2(Size / 2);
        mesh.Use(sprite.Texture);
        mesh.AddQuad(at - half, at + half, sprite.UvMin, sprite.UvMax, Color.WithAlpha(Color.A * alpha).Packed);
        if (FixedAngle)
            return;

        var angle = MinimapView.Yaw - float.RadiansToDegrees(MathF.Atan2(Transform.Forward.X, Transform.Forward.Z));
        foreach (ref var corner in mesh.Vertices[^6..])
            corner.Position = at + (corner.Position - at).Rotate(angle);
    }
}
