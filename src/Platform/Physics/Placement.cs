using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Physics;

/// <summary>A place and a rotation, without scale: what physics works with.</summary>
internal readonly record struct Placement(Vector3 Position, Quaternion Rotation)
{
    public static Placement Of(Transform transform) => new(transform.Position, transform.Rotation);

    public Vector3 Point(Vector3 local) => Position + Vector3.Transform(local, Rotation);

    /// <summary>This placement as seen from another.</summary>
    public Placement From(Placement origin)
    {
        var back = Quaternion.Conjugate(origin.Rotation);
        return new Placement(Vector3.Transform(Position - origin.Position, back), Quaternion.Normalize(back * Rotation));
    }

    /// <summary>Puts a shape that is modelled around the origin at a point of this placement.</summary>
    public RigidBodyShape Put(RigidBodyShape shape, Vector3 center, Quaternion turn)
    {
        var position = Point(center);
        var rotation = Rotation * turn;
        if (position.LengthSquared() < 1e-10f && MathF.Abs(rotation.W) > 0.999999f)
            return shape;
        return new TransformedShape(shape, position, JMatrix.CreateFromQuaternion(rotation));
    }
}
