/*
 * Adds a second inner point to the base spline, which supplies the other points and the eased
 * progress.
 */
using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Moves its object along a curve with two points between its ends.</summary>
public sealed class CubicSplineAnimation : SplineAnimation
{
    private Vector3 _point2;

    public Vector3 Point2 { get; set; }

    public override void Play()
    {
        // Taken over here, so a change to Point2 during a run waits for the next Play.
        _point2 = Point2;
        base.Play();
    }

    protected override void OnProcessUpdate() =>
        Transform.Place(CubicSplineDraw3D(Way.From, Way.Point, _point2, Way.To, Eased), InLocal);

    protected override void PinPongReset()
    {
        // The way back runs through all four points in reverse, so the inner two must change
        // places along with the ends.
        var way = Way;
        Way = (way.To, _point2, way.From);
        _point2 = way.Point;
    }
}
