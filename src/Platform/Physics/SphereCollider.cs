/*
 * Gives the solver one sphere, sized and placed by the object's scale.
 */
using System.Numerics;
using Jitter2.Collision.Shapes;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Physics;

/// <summary>Stays round when the object is stretched: the longest axis counts.</summary>
public sealed class SphereCollider : Collider
{
    private float _radius = 0.5f;

    public float Radius
    {
        get => _radius;
        set => Set(ref _radius, value);
    }

    public override Bounds LocalBounds => Bounds.Around(Center, new Vector3(2 * _radius));

    internal override IEnumerable<RigidBodyShape> CreateShapes(Placement place, Vector3 scale, bool solidBody)
    {
        var stretch = Vector3.Abs(scale);
        // Radius 0.5 at scale (1, -3, 2) gives 1.5. The centre below is scaled on each axis with
        // its sign, so mirroring moves it across.
        var radius = _radius * MathF.Max(stretch.X, MathF.Max(stretch.Y, stretch.Z));
        yield return place.Put(new SphereShape(MathF.Max(radius, 0.001f)), Center * scale, Quaternion.Identity);
    }
}
