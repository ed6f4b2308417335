using System.Numerics;
using Murvel.Client.Story;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>Goes along the guiding line while that leads to its target: across the land the two would part.</summary>
public sealed class TaskFollowPointer : FollowPointer
{
    /// <summary>Metres between the looked at points of the line.</summary>
    private const float Step = 1;

    /// <summary>Metres at which the player has arrived. The arrow would only cover them.</summary>
    private const float Arrival = 2.2f;

    public TutorialCompasController? Compass { get; set; }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (IsShown && Compass is { IsShown: true, Points: [var goal, .., var start] } && goal.IsInRangeXZ(start, Arrival))
            ActivateIcons(false);
    }

    /// <summary>Where the line leaves the screen, or the arrow's range.</summary>
    protected override Vector3? GetTargetPosition()
    {
        var target = base.GetTargetPosition();
        if (target is not { } goal || Compass is not { IsShown: true } compass || compass.Goal != goal)
            return target;

        var points = compass.Points;
        var reach = RangeFromCenter > 0 ? RangeFromCenter : float.PositiveInfinity;
        for (var i = points.Count - 1; i > 0; i--)
        {
            var (from, to) = (points[i], points[i - 1]);
            for (var way = 0f; way < Vector3.Distance(from, to); way += Step)
            {
                var place = from.MoveTowards(to, way);
                if (!place.IsInRangeXZ(points[^1], reach) || !IsOpen(place))
                    return place;
            }
        }

        return target;
    }
}
