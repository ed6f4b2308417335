/*
 * Play starts a routine that turns the trunk a little further each frame along a fixed curve, and
 * StandUp ends it and sets the trunk straight again.
 */
using System.Collections;
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Places;

/// <summary>Lets a trunk tip over about its foot: slowly at first, and with a bounce at the end.</summary>
public sealed class Topple : Component
{
    /// <summary>Degrees over seconds.</summary>
    private static readonly Curve Fall = new(
        new CurveKey(0, 0), new CurveKey(0.45f, 16, 75, 75), new CurveKey(0.9f, 82, 240, -70), new CurveKey(1.05f, 77),
            new CurveKey(1.2f, 82, 60, 0));

    public void Play(Vector3 awayFrom)
    {
        var way = (Transform.Position - awayFrom) with { Y = 0 };
        // Up crossed with the way gives the axis about which a positive angle tips away from the
        // given point. From the same spot it falls along z.
        Run(Tip(Vector3.Cross(Vector3.UnitY, way.LengthSquared() < 1e-4f ? Vector3.UnitZ : Vector3.Normalize(way))));
    }

    public void StandUp()
    {
        // A routine still running would overwrite the rotation.
        StopAll();
        Transform.LocalRotation = Quaternion.Identity;
    }

    private IEnumerator Tip(Vector3 axis)
    {
        var upright = Transform.Rotation;
        for (var time = 0f; time < Fall.Keys[^1].Time;)
        {
            yield return null;
            time += Stage.Time.Delta;
            // The angle is counted from the start, so frames don't add up errors.
            Transform.Rotation = Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(Fall.At(time))) * upright;
        }
    }
}
