using System.Numerics;
using Jitter2.Collision.Shapes;

namespace Murvel.Platform.Physics;

public sealed class CapsuleCollider : Collider
{
    private float _radius = 0.5f;
    private float _height = 2;
    private Vector3 _axis = Vector3.UnitY;

    public float Radius
    {
        get => _radius;
        set => Set(ref _radius, value);
    }

    /// <summary>From end to end, with the round caps.</summary>
    public float Height
    {
        get => _height;
        set => Set(ref _height, value);
    }

    /// <summary>The direction in which it is long.</summary>
    public Vector3 Axis
    {
        get => _axis;
        set => Set(ref _axis, value);
    }

    internal override IEnumerable<RigidBodyShape> CreateShapes(Placement place, Vector3 scale, bool solidBody)
    {
        var stretch = Vector3.Abs(scale);
        var along = Vector3.Dot(stretch, Vector3.Abs(Vector3.Normalize(_axis)));
        var across = (stretch.X + stretch.Y + stretch.Z - along) / 2;
        var radius = MathF.Max(_radius * across, 0.001f);
        var length = MathF.Max(_height * along - 2 * radius, 0.001f);
        yield return place.Put(new CapsuleShape(radius, length), Center * scale, FromUp(_axis));
    }

    /// <summary>The shortest rotation that brings y to a direction.</summary>
    private static Quaternion FromUp(Vector3 direction)
    {
        direction = Vector3.Normalize(direction);
        if (direction.Y < -0.9999f)
            return new Quaternion(1, 0, 0, 0);
        var cross = Vector3.Cross(Vector3.UnitY, direction);
        return Quaternion.Normalize(new Quaternion(cross, 1 + direction.Y));
    }
}
