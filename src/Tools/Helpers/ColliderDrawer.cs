using System.Globalization;
using System.Numerics;
using System.Text;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Rendering;
using Murvel.Tools.Drawing;
using Murvel.Tools.Editing;

namespace Murvel.Tools.Helpers;

/// <summary>
/// Makes walls that nobody can pass along an outline: the objects below its own are the corners. The walls go to the clipboard as a
/// template writes them.
/// </summary>
public sealed class ColliderDrawer : SceneHelper
{
    private const string Walls = "walls";

    /// <summary>The depth of a wall, in metres. It lies outside an outline that runs clockwise.</summary>
    public float D { get; set; }

    /// <summary>The height of a wall.</summary>
    public float H { get; set; }

    private List<SceneObject> Corners => [.. Owner.Children.Where(static child => child.Name != Walls)];

    public override void DrawGizmos(DebugDrawerGl lines) =>
        lines.DrawPresetLineLoop([.. Corners.Select(static corner => corner.Transform.Position)], PresetLine.Yellow);

    /// <summary>Replaces the walls that were made before.</summary>
    [EditorCommand]
    public void AddColliders()
    {
        Owner.Children.FirstOrDefault(static child => child.Name == Walls)?.DestroyNow();
        var (corners, text) = (Corners, new StringBuilder());
        var root = new SceneObject(Stage, Walls, Owner);
        for (var i = 0; i < corners.Count; i++)
        {
            var own = corners[i].Get<ColliderDrawerOverride>();
            if (own is { Skip: true })
                continue;

            var (from, to) = (corners[i].Transform.LocalPosition, corners[(i + 1) % corners.Count].Transform.LocalPosition);
            var (along, depth) = ((to - from) with { Y = 0 }, own is { D: >= 0 } ? own.D : D);
            var yaw = float.RadiansToDegrees(MathF.Atan2(-along.Z, along.X));
            var box = new SceneObject(Stage, $"box{i}", root);
            box.Transform.LocalPosition = ((from + to) / 2) with { Y = 0 };
            box.Transform.LocalRotation = Angles.FromEuler(0, yaw, 0);
            var (size, center) = (new Vector3(along.Length(), H, depth), new Vector3(0, H / 2, -depth / 2));
            box.Add<BoxCollider>(made => (made.Size, made.Center) = (size, center));
            text.Append(CultureInfo.InvariantCulture, $"""<Object name="{box.Name}" position="{Join(box.Transform.LocalPosition)}" rotation="0 {yaw:0.##} 0">""");
            text.Append(CultureInfo.InvariantCulture, $"""<BoxCollider size="{Join(size)}" center="{Join(center)}"/></Object>""").Append('\n');
        }

        Stage.Input.Clipboard = text.ToString();
    }

    private static string Join(Vector3 vector) => string.Create(CultureInfo.InvariantCulture, $"{vector.X:0.##} {vector.Y:0.##} {vector.Z:0.##}");
}
