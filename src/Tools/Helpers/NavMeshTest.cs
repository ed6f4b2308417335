using System.Numerics;
using Murvel.Platform.Navigation;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Helpers;

/// <summary>Shows the way from its object to another point, and how far it leads.</summary>
public sealed class NavMeshTest : SceneHelper
{
    private const float MarkSize = 0.3f;

    private readonly NavMeshPath _path = new();

    /// <summary>Where the way shall lead, as seen from the object.</summary>
    public Vector3 Target { get; set; } = new(5, 0, 0);

    /// <summary>Metres from both points within which walkable ground is looked for.</summary>
    public float MaxSamplePointDistance { get; set; } = 0.4f;

    public override void DrawGizmos(DebugDrawerGl lines)
    {
        if (Sample(lines, Transform.Position) is not { } from || Sample(lines, Transform.ToWorld(Target)) is not { } to)
            return;

        var status = Stage.Navigation.FindPath(from, to, _path);
        lines.DrawPresetLineStrip([.. _path.Corners], status == NavMeshPathStatus.Complete ? PresetLine.Green : PresetLine.Yellow);
    }

    /// <summary>Red where there is no ground.</summary>
    private Vector3? Sample(DebugDrawerGl lines, Vector3 point)
    {
        var ground = Stage.Navigation.Nearest(point, MaxSamplePointDistance);
        lines.DrawQuad(ground ?? point, MarkSize, ground is null ? PresetLine.Red : PresetLine.Green);
        return ground;
    }
}
