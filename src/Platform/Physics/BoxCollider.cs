/*
 * Gives the solver a box from a size and centre in the object's space.
 */
using System.Numerics;
using Jitter2.Collision.Shapes;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Physics;

public sealed class BoxCollider : Collider
{
    private Vector3 _size = Vector3.One;

    public Vector3 Size
    {
        get => _size;
        set => Set(ref _size, value);
    }

    public override Bounds LocalBounds => Bounds.Around(Center, _size);

    internal override IEnumerable<RigidBodyShape> CreateShapes(Placement place, Vector3 scale, bool solidBody)
    {
        // Mirrored or flat objects still give a valid box: size (2, 1, 0) at scale (-1, 1, 1)
        // becomes (2, 1, 0.001).
        var size = Vector3.Max(Vector3.Abs(_size * scale), new Vector3(0.001f));
        yield return place.Put(new BoxShape(size), Center * scale, Quaternion.Identity);
    }
}
