using System.Numerics;
using Murvel.Platform.Rendering;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Editing;

/// <summary>A rectangle in which a layer places things, or doesn't. Its size is the object's own scale, whatever that of its parents.</summary>
public sealed class Zone : Primitive
{
    public bool Include { get; set; }

    public override void DrawGizmos(Gizmos gizmos, Color color) => gizmos.Area(
        Transform.Position, RotateEnabled ? Transform.Rotation : Quaternion.Identity, Transform.LocalScale, color);
}
