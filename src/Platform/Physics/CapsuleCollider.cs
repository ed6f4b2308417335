/*
 * Turns a radius, a full height and an axis into a solver capsule, fitted to the object's scale.
 */
using System.Numerics;
using Jitter2.Collision.Shapes;
using Murvel.Platform.Mathematics;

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

    /// <summary>
    /// With the default values this is (1, 1, 1) + (0, 1, 0) * (2 - 1) = (1, 2, 1).
    /// </summary>
    public override Bounds LocalBounds =>
        Bounds.Around(Center, new Vector3(2 * _radius) + Vector3.Abs(Vector3.Normalize(_axis)) * Math.Max(_height - 2 * _radius, 0));

    internal override IEnumerable<RigidBodyShape> CreateShapes(Placement place, Vector3 scale, bool solidBody)
    {
        var stretch = Vector3.Abs(scale);
        var along = Vector3.Dot(stretch, Vector3.Abs(Vector3.Normalize(_axis)));
        // The mean scale of the other two directions if the axis is x, y or z: scale (1, 2, 3)
        // along y gives (6 - 2) / 2 = 2.
        var across = (stretch.X + stretch.Y + stretch.Z - along) / 2;
        var radius = MathF.Max(_radius * across, 0.001f);
        // The solver's length leaves out the caps, so a height below two radii ends as nearly a
        // ball.
        var length = MathF.Max(_height * along - 2 * radius, 0.001f);
        yield return place.Put(new CapsuleShape(radius, length), Center * scale, Angles.FromUpTo(_axis));
    }
}
