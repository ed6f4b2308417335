using System.Numerics;
using Murvel.Platform.Rendering;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Helpers;

/// <summary>Marks points of a cloth where they are now: green where it is fastened, red where it flies.</summary>
public sealed class ClothVertices : SceneHelper
{
    private const int Across = 5;

    /// <summary>How many are marked, from the fastened edge on.</summary>
    public int Vertices { get; set; } = 100;

    /// <summary>Of a mark, in metres.</summary>
    public float Radius { get; set; } = 0.01f;

    public override void DrawGizmos(DebugDrawerGl lines)
    {
        if (Get<Cloth>() is not { } cloth)
            return;

        var rows = Math.Max(2, Vertices / Across);
        for (var i = 0; i < Vertices; i++)
        {
            var (across, along) = (i % Across / (Across - 1f), i / Across / (rows - 1f));
            var (place, color) = (cloth.PointAt(across, Math.Min(along, 1)), i < Across ? PresetLine.Green : PresetLine.Red);
            lines.DrawPresetLine(place - Radius * Vector3.UnitY, place + Radius * Vector3.UnitY, color);
            lines.DrawPresetLine(place - Radius * Vector3.UnitX, place + Radius * Vector3.UnitX, color);
        }
    }
}
