using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Tools.Editing;

/// <summary>The angles from which an object's rotation was made. The rotation itself gives them back a little changed.</summary>
internal sealed class WrittenAngles
{
    private Vector3 _angles;
    private Quaternion _rotation = Quaternion.Identity;

    public void Turn(Transform transform, Vector3 angles)
    {
        transform.LocalEuler = angles;
        (_angles, _rotation) = (angles, transform.LocalRotation);
    }

    /// <summary>As they were written; those of an object that has been turned since are from 0 to 360.</summary>
    public Vector3 Of(Transform transform)
    {
        if (transform.LocalRotation == _rotation)
            return _angles;
        var angles = transform.LocalEuler;
        return new Vector3(Positive(angles.X), Positive(angles.Y), Positive(angles.Z));
    }

    private static float Positive(float angle) => angle < 0 ? angle + 360 : angle;
}
