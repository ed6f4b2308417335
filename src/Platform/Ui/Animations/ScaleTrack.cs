/*
 * Scales a target by one factor for x and y, while z runs to 1.
 */
using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

public sealed class ScaleTrack : UiTrack
{
    public float? From { get; set; }

    public float To { get; set; } = 1;

    internal override Vector4? First => From is { } from ? new Vector4(from, from, 1, 0) : null;

    internal override Vector4 Last => new(To, To, 1, 0);

    /// <summary>
    /// Keeps x and y apart, so without From an uneven scale evens out on the way.
    /// </summary>
    internal override Vector4 Read(SceneObject target) => new(target.Transform.LocalScale, 0);

    internal override void Write(SceneObject target, Vector4 value) =>
        target.Transform.LocalScale = new Vector3(value.X, value.Y, value.Z);
}
