/*
 * Rebuilds the line's points in world space from the two ends, in each late update, so that the
 * wire follows ends that were moved earlier in the frame. Without a LineRenderer on the object
 * nothing happens.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Hangs the line on its object between two points, as a wire sags.</summary>
public sealed class WireCatenary : Component
{
    [Authored] public Transform StartPoint { get; set; } = null!;

    [Authored] public Transform EndPoint { get; set; } = null!;

    /// <summary>The line's width.</summary>
    public float Radius { get; set; } = 0.2f;

    /// <summary>Metres; the larger, the tauter.</summary>
    public float Catenary { get; set; } = 10;

    /// <summary>Multiplies the sag.</summary>
    public float Intensity { get; set; } = 1;

    /// <summary>Metres of one segment.</summary>
    public float Resolution { get; set; } = 2;

    public void Generate()
    {
        if (Get<LineRenderer>() is not { } line)
            return;

        var (start, end) = (StartPoint.Position, EndPoint.Position);
        var length = Vector3.Distance(start, end);
        // Rounded down: 20 metres at a resolution of 2 give 10 segments and so 11 points.
        var segments = (int)(length / Resolution);
        (line.InWorld, line.Width, line.EndWidth) = (true, Radius, Radius);
        line.Points.Clear();
        for (var i = 0; i <= segments; i++)
        {
            // Ends closer than one segment give 0 segments, where the division would be 0 / 0; the
            // single point then lies on EndPoint.
            var share = segments == 0 ? 1 : (float)i / segments;
            // The difference of the two cosh terms is 0 at both ends and largest in the middle:
            // for a length of 20 and a Catenary of 10 it is 10 * (1.543 - 1), about 5.4 metres.
            var sag = Catenary * (MathF.Cosh(length / 2 / Catenary) - MathF.Cosh(length * (share - 0.5f) / Catenary));
            line.Points.Add(Vector3.Lerp(start, end, share) - Vector3.UnitY * (Intensity * sag));
        }
    }

    protected override void OnLateUpdate() => Generate();
}
