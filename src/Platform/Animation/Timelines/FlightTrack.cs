using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Animation;

/// <summary>Moves something, such as a camera, past the places of other objects, and turns it as they are turned.</summary>
public sealed class FlightTrack : TimelineTrack
{
    public Transform? Target { get; set; }

    public Transform[] Points { get; set; } = [];

    /// <summary>Starts and ends gently.</summary>
    public bool Smooth { get; set; } = true;

    internal override void Show(float time, float before)
    {
        if (!Target.Alive() || Points.Length == 0 || time < Start)
            return;
        var share = ShareOf(time);
        var at = (Smooth ? share * share * (3 - 2 * share) : share) * (Points.Length - 1);
        var from = Math.Min((int)at, Math.Max(Points.Length - 2, 0));
        var (first, second) = (Points[from], Points[Math.Min(from + 1, Points.Length - 1)]);
        Target.SetWorld(Curve(from, at - from), Quaternion.Slerp(first.Rotation, second.Rotation, at - from));
    }

    /// <summary>Rounds the corners of the way.</summary>
    private Vector3 Curve(int from, float t)
    {
        var (a, b, c, d) = (Place(from - 1), Place(from), Place(from + 1), Place(from + 2));
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }

    private Vector3 Place(int index) => Points[Math.Clamp(index, 0, Points.Length - 1)].Position;
}
