/*
 * Blends all four components of a Graphic's colour between two ends, starting from its present
 * colour when From is null.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Ui;

/// <summary>Changes the colour of a graphic.</summary>
public sealed class TintTrack : UiTrack
{
    public Color? From { get; set; }

    public Color To { get; set; } = Color.White;

    internal override Vector4? First => From?.ToVector();

    internal override Vector4 Last => To.ToVector();

    internal override Vector4 Read(SceneObject target) => (target.Get<Graphic>()?.Color ?? Color.White).ToVector();

    /// <summary>
    /// A target without a Graphic was read as white, and here it is left alone.
    /// </summary>
    internal override void Write(SceneObject target, Vector4 value)
    {
        if (target.Get<Graphic>() is { } graphic)
            graphic.Color = new Color(value.X, value.Y, value.Z, value.W);
    }
}
