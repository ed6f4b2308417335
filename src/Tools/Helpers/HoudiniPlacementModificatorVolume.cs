using System.Numerics;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Helpers;

/// <summary>Marks a box in which things that are scattered over a scene may be left out. It is as large as its object is scaled.</summary>
public sealed class HoudiniPlacementModificatorVolume : SceneHelper
{
    public override void DrawGizmos(DebugDrawerGl lines)
    {
        var world = Transform.World;
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-0.5f, -0.5f), (-0.5f, 0.5f), (0.5f, 0.5f), (0.5f, -0.5f)])
        {
            // Each corner with the next one, which is a quarter turn away.
            var (corner, next) = (new Vector3(x, 0.5f, z), new Vector3(z, 0.5f, -x));
            lines.DrawPresetLine(world.Point(corner), world.Point(next), PresetLine.White);
            lines.DrawPresetLine(world.Point(corner - Vector3.UnitY), world.Point(next - Vector3.UnitY), PresetLine.White);
            lines.DrawPresetLine(world.Point(corner), world.Point(corner - Vector3.UnitY), PresetLine.White);
        }
    }
}
