using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Moves its object along an arc, which a point between the ends pulls towards itself.</summary>
public class SplineAnimation : TweenAnimation
{
    private bool _hasPlayed;

    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

    public Vector3 Point { get; set; }

    /// <summary>The ends and the point of the present way.</summary>
    [NotAuthored]
    protected (Vector3 From, Vector3 Point, Vector3 To) Way { get; set; }

    public static Vector3 LineMiddle(Vector3 start, Vector3 finish) => (start + finish) * 0.5f;

    public static Vector3 SquareSplineDraw3D(Vector3 start, Vector3 middle, Vector3 finish, float t)
    {
        var u = 1 - t;
        return u * u * start + 2 * t * u * middle + t * t * finish;
    }

    public static Vector3 CubicSplineDraw3D(Vector3 start, Vector3 first, Vector3 second, Vector3 finish, float t)
    {
        var u = 1 - t;
        return u * u * u * start + 3 * t * u * u * first + 3 * t * t * u * second + t * t * t * finish;
    }

    public override void Play()
    {
        Way = (From, Point, To);
        _hasPlayed = true;
        base.Play();
    }

    protected override void OnProcessUpdate() => Transform.Place(SquareSplineDraw3D(Way.From, Way.Point, Way.To, Eased), InLocal);

    protected override void PinPongReset() => Way = (Way.To, Way.Point, Way.From);

    /// <summary>The points between the ends stay as the last way left them.</summary>
    protected sealed override void Reset()
    {
        Way = (From, Way.Point, To);
        if (_hasPlayed)
            Transform.Place(From, InLocal);
    }
}
