/*
 * Turns a target about z through plain degrees, so 0 to 360 is a whole turn and not a standstill.
 */
using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Turns an object, in degrees counter-clockwise.</summary>
public sealed class TurnTrack : UiTrack
{
    public float? From { get; set; }

    public float To { get; set; }

    internal override Vector4? First => From is { } from ? new Vector4(from) : null;

    internal override Vector4 Last => new(To);

    internal override Vector4 Read(SceneObject target) => new(target.Transform.LocalEuler.Z);

    /// <summary>
    /// Sets x and y to 0, so a tilt about them ends here.
    /// </summary>
    internal override void Write(SceneObject target, Vector4 value) => target.Transform.LocalEuler = new Vector3(0, 0, value.X);
}
