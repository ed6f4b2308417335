/*
 * Turns a journey between two locations into a chain of RoadParts and follows it by the world's
 * clock. MakeRoad or the constructor fills _road, and Commit then copies it to the saved data and
 * gives each part its start time. Update has to be called repeatedly: it compares the current part
 * with the clock, raises the events and drops the road once it is over. SpeedupFromWalk replaces
 * the walks still ahead without moving the start. After parts are added or replaced in _road,
 * Commit must run, or the saved data and the times fall behind.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Places;

/// <summary>The road that the player is on. Only its start and its parts are saved: the progress follows from the clock.</summary>
public sealed class GlobalMapRoadModel
{
    private readonly RoadData _data;
    private readonly GlobalMapMovementSpeedCalculator _speeds;
    private readonly GlobalMapDistanceCalculator _distances;
    private readonly World _world;
    private readonly List<RoadPart> _road = [];

    public GlobalMapRoadModel(RoadData data, GlobalMapMovementSpeedCalculator speeds, GlobalMapDistanceCalculator distances, World world)
    {
        _data = data;
        _speeds = speeds;
        _distances = distances;
        _world = world;
        // With a start later than the clock no part would be moving, so GetCurrentRoadPart would
        // give the last one and Update would report an arrival at once.
        if (data.StartTs > Now)
        {
            GameLog.Info($"Global map road start time adjusted {data.StartTs} -> {Now}");
            data.StartTs = Now;
        }

        var points = world.References.GlobalMapPoints;
        // One part with an unknown point drops the whole road. ClearRoadParts empties data.Road
        // too, so the lookups below have nothing left to fail on.
        if (data.Road.Find(part => !points.ContainsKey(part.StartPoint ?? "") || !points.ContainsKey(part.TargetPoint ?? "")) is { } lost)
        {
            ClearRoadParts();
            GameLog.Info($"Removed global map road from {lost.StartPoint} to {lost.TargetPoint}");
        }

        // The saved speed is kept while the distance is looked up anew, so changed distances alter
        // the times of a road already begun.
        _road.AddRange(data.Road.Select(part => CreatePart(part, points[part.StartPoint], points[part.TargetPoint])));
        Commit("loaded");
    }

    public event Action? OnArrived;

    /// <summary>With the old type and the new one.</summary>
    public event Action<GlobalMapMovementType, GlobalMapMovementType>? OnMovementTypeChanged;

    public event Action? OnSpeedup;

    /// <summary>1 or -1: to which side each drawn road bends first.</summary>
    public int SignA => _data.SignA;

    /// <summary>1 or -1, drawn in the same way; no road bends by it.</summary>
    public int SignB => _data.SignB;

    public double StartTs => _data.StartTs;

    /// <summary>
    /// Only Update moves it on and ClearRoadParts resets it, so a new or loaded road reports a
    /// change from None at its first Update.
    /// </summary>
    public GlobalMapMovementType LastMovementType { get; private set; }

    private double Now => _world.TsNow.Now;

    public IReadOnlyList<RoadPart> GetRoadParts() => _road;

    /// <summary>The last one when the road is over; null without a road.</summary>
    public RoadPart? GetCurrentRoadPart()
    {
        // A part's end is exclusive, so parts without travel time are never moving and the search
        // passes over them.
        foreach (var part in _road)
        {
            if (part.IsMoving(Now))
                return part;
        }

        return _road.Count > 0 ? _road[^1] : null;
    }

    public bool IsMoving() => GetCurrentRoadPart()?.IsMoving(Now) ?? false;

    public double GetArrivalTs() => _road.Count > 0 ? _road[^1].EndTs : 0;

    public bool CanSpeedupFromWalkToRun() => _road.Exists(IsWalkAhead);

    public float GetRemainingWalkDistance() => _road.Where(IsWalkAhead).Sum(part => part.GetRemainingDistance(Now));

    /// <summary>By land.</summary>
    public float GetRemainingDistance() =>
        _road.Where(part => part.MovementType != GlobalMapMovementType.Boat).Sum(part => part.GetRemainingDistance(Now));

    /// <param name="rideDistance">How far the fuel lasts; the rest of a ride is walked.</param>
    public void MakeRoad(
        GlobalMapLocationDescription start, GlobalMapLocationDescription target, GlobalMapMovementType type, float rideDistance)
    {
        ClearRoadParts();
        _data.StartTs = Now;
        (_data.SignA, _data.SignB) = (DrawSign(), DrawSign());
        var (first, last) = (_distances.GetLocationPoint(start), _distances.GetLocationPoint(target));
        // With a crossing the way is land, boat, land, and a leg is left out where the start or
        // the target is itself the harbour. The type and the ride distance go by reference, so the
        // second leg continues with what the first one left.
        if (_distances.FindCrossing(first, last) is var (embark, land))
        {
            if (first != embark)
                AddLandParts(first, embark, ref type, ref rideDistance);
            _road.Add(CreatePart(embark, land, GlobalMapMovementType.Boat, 0, 1));
            if (land != last)
                AddLandParts(land, last, ref type, ref rideDistance);
        }
        else
        {
            AddLandParts(first, last, ref type, ref rideDistance);
        }

        Commit("created");
    }

    public void Update()
    {
        if (GetCurrentRoadPart() is not { } part)
            return;

        var before = LastMovementType;
        // Set before the event, so that handlers already read the new type here.
        LastMovementType = part.MovementType;
        if (before != part.MovementType)
            OnMovementTypeChanged?.Invoke(before, part.MovementType);
        if (part.IsMoving(Now))
            return;

        CancelRoad();
        GameLog.Info("Global map road arrived");
    }

    /// <summary>What has been walked stays a part of its own, so that the player's place on the road doesn't jump.</summary>
    public void SpeedupFromWalk(bool isRide)
    {
        var type = isRide ? GlobalMapMovementType.Ride : GlobalMapMovementType.Run;
        // Runs backwards because an insertion shifts the later parts, which have been dealt with
        // by then.
        for (var i = _road.Count - 1; i >= 0; i--)
        {
            var part = _road[i];
            if (!IsWalkAhead(part))
                continue;

            // For a walk from 0.2 to 1 that is half done this is 0.6: the walked part keeps 0.2 to
            // 0.6 and the faster one gets 0.6 to 1. A part not yet begun gives its SegmentStart,
            // so the whole of it is replaced.
            var position = part.GetNormalizedPositionFromStartLocation(Now);
            _road[i] = CreatePart(part.StartPoint, part.TargetPoint, type, position, part.Data.SegmentEnd);
            if (part.IsMoving(Now))
                _road.Insert(
                    i, CreatePart(part.StartPoint, part.TargetPoint, GlobalMapMovementType.Walk, part.Data.SegmentStart, position));
        }

        Commit($"speedup from walk to {(isRide ? "ride" : "run")}");
        OnSpeedup?.Invoke();
    }

    /// <summary>
    /// Raises no event, unlike CancelRoad.
    /// </summary>
    public void ClearRoadParts()
    {
        _data.StartTs = 0;
        _data.Road.Clear();
        _road.Clear();
        LastMovementType = GlobalMapMovementType.None;
    }

    /// <summary>
    /// Raises OnArrived for a road given up midway as well as for a finished one. The road is
    /// cleared first, so a handler finds none and can make a new one that stays.
    /// </summary>
    public void CancelRoad()
    {
        ClearRoadParts();
        OnArrived?.Invoke();
    }

    /// <summary>
    /// True for the walk under way and for walks not yet begun.
    /// </summary>
    private bool IsWalkAhead(RoadPart part) => part.MovementType == GlobalMapMovementType.Walk && Now < part.EndTs;

    private int DrawSign() => _world.Randoms.EngineRange(0, 100) < 51 ? 1 : -1;

    private void AddLandParts(
        GlobalMapPointDescription from, GlobalMapPointDescription to, ref GlobalMapMovementType type, ref float rideDistance)
    {
        var distance = _distances.GetDistance(from, to, countLinkDistance: false);
        var start = 0f;
        // With a distance of 100 and a ride distance of 40, the ride covers 0 to 0.4 and a walk
        // 0.4 to 1. The type stays Walk for the caller, so a leg after the boat is walked as well.
        // With a ride distance of 150 there is one ride from 0 to 1, and 50 is left for the next
        // leg.
        if (distance > rideDistance && type is GlobalMapMovementType.Ride or GlobalMapMovementType.Wagon)
        {
            start = rideDistance / distance;
            _road.Add(CreatePart(from, to, type, 0, start));
            type = GlobalMapMovementType.Walk;
        }

        _road.Add(CreatePart(from, to, type, start, 1));
        rideDistance = Math.Max(0, rideDistance - distance);
    }

    private RoadPart CreatePart(
        GlobalMapPointDescription from, GlobalMapPointDescription to, GlobalMapMovementType type, float start, float end)
    {
        var saved = new RoadPartData
        {
            StartPoint = from.Id,
            TargetPoint = to.Id,
            MovementType = (int)type,
            SegmentStart = start,
            SegmentEnd = end,
            Speed = _speeds.GetSpeed(type),
        };
        return CreatePart(saved, from, to);
    }

    private RoadPart CreatePart(RoadPartData saved, GlobalMapPointDescription from, GlobalMapPointDescription to) =>
        new(saved, from, to, _distances.GetDistance(from, to, countLinkDistance: true));

    /// <summary>Saves the parts as they are now, and lets each begin when the one before it ends.</summary>
    private void Commit(string reason)
    {
        _data.Road = _road.ConvertAll(part => part.Data);
        // From a start of 1000, parts of 30 and 50 seconds run to 1030 and 1080.
        var ts = _data.StartTs;
        foreach (var part in _road)
        {
            part.SetStartTs(ts);
            ts = part.EndTs;
        }

        GameLog.Info($"Global map road {reason}\n{string.Join('\n', _road)}");
    }
}
