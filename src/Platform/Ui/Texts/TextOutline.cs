using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Ui;

/// <summary>A dark edge around the letters, a little deeper below, which keeps a text readable over any picture.</summary>
public sealed class TextOutline : Component, IMeshEffect
{
    public Color Color { get; set; } = new(0.08f, 0.06f, 0.05f, 0.8f);

    /// <summary>In canvas units.</summary>
    public float Width { get; set; } = 1.5f;

    public void Modify(UiMesh mesh) =>
        mesh.Underlay([new(-Width, Width), new(Width, Width), new(-Width, -Width), new(Width, -Width), new Vector2(0, -2 * Width)], Color);
}
