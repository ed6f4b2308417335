using System.Numerics;
using Murvel.Client.Story;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>The head of the guiding line while that leads to its target: across the land the two would part.</summary>
public sealed class TaskFollowPointer : FollowPointer
{
    /// <summary>Metres between the looked at points of the line.</summary>
    private const float Step = 1;

    /// <summary>Halvings of the last step: the head glides along the line.</summary>
    private const int Halvings = 6;

    /// <summary>Metres at which the player has arrived. The arrow would only cover them.</summary>
    private const float Arrival = 2.2f;

    public TutorialCompasController? Compass { get; set; }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (!IsShown || Compass is not { IsShown: true, Points: [var goal, .., var start] } compass)
            return;
        if (goal.IsInRangeXZ(start, Arrival))
            ActivateIcons(false);
        else if (compass.Goal == GetTargetPosition() && IsOpen(start))
            FollowLine(compass.Points);
    }

    /// <summary>As far as the line stays on the screen, and in the arrow's range.</summary>
    private void FollowLine(IReadOnlyList<Vector3> points)
    {
        var (tip, way) = (points[^1], Vector3.UnitZ);
        for (var i = points.Count - 2; i >= 0; i--)
        {
            while (tip != points[i])
            {
                way = points[i] - tip;
                var next = tip.MoveTowards(points[i], Step);
                if (!IsWithin(next))
                {
                    PlaceIcon(Approach(tip, next), way);
                    return;
                }

                tip = next;
            }
        }

        PlaceIcon(tip, way);

        bool IsWithin(Vector3 place) => (RangeFromCenter <= 0 || place.IsInRangeXZ(points[^1], RangeFromCenter)) && IsOpen(place);

        Vector3 Approach(Vector3 inside, Vector3 outside)
        {
            for (var i = 0; i < Halvings; i++)
            {
                var middle = (inside + outside) / 2;
                (inside, outside) = IsWithin(middle) ? (middle, outside) : (inside, middle);
            }

            return inside;
        }
    }
}
