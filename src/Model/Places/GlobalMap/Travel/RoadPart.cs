using Murvel.Shared.Data;

namespace Murvel.Model.Places;

/// <summary>A share of the way between two points that is covered at one speed.</summary>
/// <param name="wholeDistance">From point to point.</param>
public sealed class RoadPart(
    RoadPartData data, GlobalMapPointDescription startPoint, GlobalMapPointDescription targetPoint, float wholeDistance)
{
    public RoadPartData Data { get; } = data;

    public GlobalMapPointDescription StartPoint { get; } = startPoint;

    public GlobalMapPointDescription TargetPoint { get; } = targetPoint;

    public GlobalMapMovementType MovementType => (GlobalMapMovementType)Data.MovementType;

    public float SegmentLength => Data.SegmentEnd - Data.SegmentStart;

    public float Distance => wholeDistance * SegmentLength;

    /// <summary>Seconds. A part without speed, such as a ride without a mount, is passed at once rather than never.</summary>
    public float TravelTime => Data.Speed > 0 ? Distance / Data.Speed : 0;

    public double StartTs { get; private set; }

    public double EndTs => StartTs + TravelTime;

    public void SetStartTs(double ts) => StartTs = ts;

    public bool IsMoving(double ts) => StartTs <= ts && ts < EndTs;

    /// <summary>The progress within this part, from 0 to 1.</summary>
    public float GetPositionOnSegment(double ts) => TravelTime > 0 ? (float)Math.Clamp((ts - StartTs) / TravelTime, 0, 1) : 0;

    /// <summary>The progress from point to point, from 0 to 1.</summary>
    public float GetNormalizedPositionFromStartLocation(double ts) => Data.SegmentStart + GetPositionOnSegment(ts) * SegmentLength;

    public float GetRemainingDistance(double ts) => Distance * (1 - GetPositionOnSegment(ts));

    public override string ToString() => FormattableString.Invariant(
        $"from {StartPoint.Id} to {TargetPoint.Id}, segment from {Data.SegmentStart:0.##} to {Data.SegmentEnd:0.##}, ")
        + FormattableString.Invariant($"travel time = {TravelTime:0.##} from {StartTs:0.##} to {EndTs:0.##}, ")
        + FormattableString.Invariant(
            $"movement type is {MovementType.ToString().ToLowerInvariant()}, speed = {Data.Speed:0.##}, distance = {Distance:0.##}");
}
