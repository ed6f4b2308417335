/*
 * Turns a height field into solver triangles, with its corners moved by the centre, scaled and
 * then placed in the body's space.
 */
using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Physics;

/// <summary>Ground whose first corner is at the object's place.</summary>
public sealed class HeightFieldCollider : Collider
{
    private HeightField? _field;

    /// <summary>
    /// Heights can't change inside a HeightField, so new ground needs a new instance, which also
    /// triggers the rebuild.
    /// </summary>
    public HeightField? Field
    {
        get => _field;
        set => Set(ref _field, value);
    }

    /// <summary>
    /// Without a field the box shrinks to the centre point.
    /// </summary>
    public override Bounds LocalBounds =>
        Bounds.Of(Array.ConvertAll(_field?.Triangulate().Corners ?? [default], corner => corner + Center));

    internal override IEnumerable<RigidBodyShape> CreateShapes(Placement place, Vector3 scale, bool solidBody)
    {
        if (_field is null)
            return [];
        var (corners, indices) = _field.Triangulate();
        return SurfaceTriangle.All(Array.ConvertAll(corners, corner => (JVector)place.Point((corner + Center) * scale)), indices);
    }
}
