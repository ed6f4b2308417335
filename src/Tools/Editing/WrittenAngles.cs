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

    /// <summary>From 0 to 360, as they were written unless the object has been turned since.</summary>
    public Vector3 Of(Transform transform)
    {
        var angles = transform.LocalRotation == _rotation ? _angles : transform.LocalEuler;
        return new Vector3(Positive(angles.X), Positive(angles.Y), Positive(angles.Z));
    }

    private static float Positive(float angle) => angle < 0 ? angle + 360 : angle;
}
