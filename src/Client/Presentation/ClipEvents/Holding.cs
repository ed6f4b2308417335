using System.Numerics;

namespace Murvel.Client.Presentation.ClipEvents;

internal static class Holding
{
    /// <summary>Puts a prop into a hand or onto its place.</summary>
    public static void PutAt(this SceneObject prop, Transform holder)
    {
        prop.SetParent(holder.Owner, keepWorld: false);
        (prop.Transform.LocalPosition, prop.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }
}
