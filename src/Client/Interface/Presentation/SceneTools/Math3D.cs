using System.Numerics;

namespace Murvel.Client.Interface;

public static class Math3D
{
    /// <summary>A point of the world as the object sees it.</summary>
    public static Vector3 InverseTransformPoint(ThreadTransformData transform, Vector3 point) =>
        Vector3.Transform(point - transform.Position, Quaternion.Conjugate(transform.Rotation)) / transform.LocalScale;

    /// <summary>Whether a point of the world is inside the box of an object. Its faces are outside.</summary>
    public static bool PointInOABB(Vector3 point, ThreadColliderData box, ThreadTransformData transform)
    {
        var away = Vector3.Abs(InverseTransformPoint(transform, point) - box.Center) - box.Size / 2;
        return away is { X: < 0, Y: < 0, Z: < 0 };
    }
}
