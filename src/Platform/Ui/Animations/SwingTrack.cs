using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Turns something in the world, such as a lid or a door: degrees about x, y and z.</summary>
public sealed class SwingTrack : UiTrack
{
    public Vector3? From { get; set; }

    public Vector3 To { get; set; }

    internal override Vector4? First => From is { } from ? new Vector4(from, 0) : null;

    internal override Vector4 Last => new(To, 0);

    internal override Vector4 Read(SceneObject target)
    {
        // Small angles may be told as almost a whole turn.
        var angles = target.Transform.LocalEuler;
        return new Vector4(Half(angles.X), Half(angles.Y), Half(angles.Z), 0);

        static float Half(float degrees) => degrees > 180 ? degrees - 360 : degrees;
    }

    internal override void Write(SceneObject target, Vector4 value) => target.Transform.LocalEuler = new Vector3(value.X, value.Y, value.Z);
}
