using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

internal static class Holding
{
    /// <summary>Puts a prop into a hand or onto its place.</summary>
    public static void PutAt(this SceneObject prop, Transform holder)
    {
        prop.SetParent(holder.Owner, keepWorld: false);
        (prop.Transform.LocalPosition, prop.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }
}
