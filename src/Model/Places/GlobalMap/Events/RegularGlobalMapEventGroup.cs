/*
 * Decides whether, which, where and for how long an event of the group appears. SpawnEvents first
 * looks for a reason to wait, then prices the free points, filters the events against them, picks
 * an event by weight and only then a point that suits it. The saved data holds the times of the
 * last spawn and the last visit, from which both cooldowns are measured. Each refusal is logged
 * with its cause, so the log explains why nothing appeared.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Selection;

namespace Murvel.Model.Places;

/// <summary>Spawns one event, chosen by weight, at the free point that is closest beyond the reach of the player's energy.</summary>
public sealed class RegularGlobalMapEventGroup : GlobalMapEventGroup
{
    private readonly RegularGlobalMapEventGroupDescription _description;
    private readonly RegularGlobalMapEventGroupData _data;

    public RegularGlobalMapEventGroup(
        RegularGlobalMapEventGroupDescription description, IReadOnlyList<GlobalMapEvent> events, RegularGlobalMapEventGroupData data,
        World world)
        : base(events, world)
    {
        _description = description;
        _data = data;
        // A visit to any event of the group restarts the shared entry cooldown, whichever event
        // spawns next.
        foreach (var mapEvent in events)
            mapEvent.Visited += _ => data.LastEnterLocationTs = world.TsNow.Now;
    }

    private GlobalMapMovement Movement => World.GlobalMapMovement;

    public override void SpawnEvents()
    {
        if (FindReasonToWait() is { } reason)
        {
            LogGM($"Skipped global map event spawn because {reason}");
            return;
        }

        var points = FindPossiblePoints();
        var allowed = Events.Where(mapEvent => IsAllowed(mapEvent, points)).ToList();
        if (allowed.Count == 0)
        {
            LogGM("Skipped global map event spawn because found no allowed events");
            return;
        }

        // Raises a low energy to the configured minimum, so the point is chosen as if the player
        // had at least that much. Energy 3 with a minimum of 10 counts as 10.
        var energy = Math.Max(Movement.Energy, _description.MinEnergyToLocation);
        LogGM($"Modified current energy {energy} = current player energy {Movement.Energy} * selected energy modifier 1, "
            + $"clamped by min_energy_to_location {_description.MinEnergyToLocation}");
        LogGM($"Allowed events: {string.Join(", ", allowed.Select(mapEvent => mapEvent.Description.Id))}");
        // The cast demands that each allowed event has a RegularV2GlobalMapEventDescription;
        // another kind throws here, before anything is spawned.
        var chosen = World.Random.Choice(
            allowed, mapEvent => ((RegularV2GlobalMapEventDescription)mapEvent.Description).Weight.Generate(World.Player, World));
        var point = ChoosePoint(points.Where(candidate => chosen.Description.Suits(candidate.Point)), energy);
        LogGM($"Selected event {chosen.Description.Id} with point {point.Id} closest to the player");
        SpawnEvent(chosen, DrawLocation(chosen), point, DrawPeriod(point));
        // Written only after a spawn, so a skipped attempt doesn't start the cooldown.
        _data.LastSpawnTs = World.TsNow.Now;
        _description.SpawnReward?.Award(World.Player, World);
    }

    /// <summary>
    /// Returns the first reason that applies, or null to go ahead. The limits themselves pass: with
    /// a cooldown of 600, 599.5 seconds still wait and 600 don't, and energy equal to the maximum
    /// is accepted.
    /// </summary>
    private string? FindReasonToWait()
    {
        var sinceSpawned = World.TsNow.Now - _data.LastSpawnTs;
        var sinceEntered = World.TsNow.Now - _data.LastEnterLocationTs;
        if (sinceSpawned < _description.CooldownAfterSpawned)
            return $"time since spawned {(int)sinceSpawned} < cooldown_after_spawned {_description.CooldownAfterSpawned}";
        if (sinceEntered < _description.CooldownAfterLocationEntered)
            return $"time since entered {(int)sinceEntered} < cooldown_after_location_entered {_description.CooldownAfterLocationEntered}";
        return Movement.Energy > _description.MaxAllowedEnergy
            ? $"energy {Movement.Energy} > max_allowed_energy {_description.MaxAllowedEnergy}"
            : null;
    }

    private List<PointCalculationResult> FindPossiblePoints()
    {
        var occupied = GetOccupiedPoints();
        if (occupied.Count > 0)
            LogGM($"Skipping occupied points {string.Join(", ", occupied.Select(point => point.Id))}");

        List<PointCalculationResult> possible = [];
        foreach (var point in World.References.GlobalMapPoints.Values.Except(occupied))
        {
            // Points that suit no event of the group drop out before their price is worked out,
            // and without a log line.
            if (!Events.Any(mapEvent => mapEvent.Description.Suits(point)))
                continue;

            var (price, least) = (Movement.GetRunEnergyPrice(point), _description.MinEnergyToLocation);
            if (price >= least)
                possible.Add(new PointCalculationResult(point, price));
            else
                LogGM($"Point skipped {point.Id} because energy price to point {price} < min_energy_to_location {least}");
        }

        LogGM($"Allowed points: {string.Join(", ", possible.Select(result => result.Point.Id))}");
        LogGM($"Allowed point tags: {string.Join(", ", possible.SelectMany(result => result.Point.Tags).Distinct())}");
        return possible;
    }

    /// <summary>
    /// The tests run in this order and stop at the first failure, so the log names one cause and
    /// Check isn't asked of an event that is still active. Passing the last test guarantees
    /// ChoosePoint a candidate.
    /// </summary>
    private bool IsAllowed(GlobalMapEvent mapEvent, List<PointCalculationResult> points)
    {
        var refusal = !mapEvent.IsTimeOut ? "it is active now"
            : !mapEvent.Description.Check(World) ? "requirement failure"
            : !points.Exists(result => mapEvent.Description.Suits(result.Point)) ? "no allowed points for it"
            : null;
        if (refusal is not null)
            LogGM($"Event skipped {mapEvent.Description.Id} because {refusal}");
        return refusal is null;
    }

    private GlobalMapPointDescription ChoosePoint(IEnumerable<PointCalculationResult> points, int energy)
    {
        // The sign puts dearer points first, then equal ones, then cheaper ones; the distance
        // orders each set. For energy 20, prices 12, 20, 25 and 40 come out as 25, 40, 20, 12, so
        // 25 wins over the exact match.
        var ordered = points
            .OrderByDescending(result => Math.Sign(result.EnergyToPoint - energy))
            .ThenBy(result => Math.Abs(result.EnergyToPoint - energy))
            .ToList();
        LogGM("Allowed points, split it 2 sets, first higher that modified current energy, second is lower. "
            + "Then ordered by proximity of energy distance to point and modified current energy");
        foreach (var (point, price) in ordered)
            LogGM($"Point allowed {point.Id}, energy price to point {price}");
        // Needs at least one candidate, as an empty list would throw.
        return ordered[0].Point;
    }

    private double DrawPeriod(GlobalMapPointDescription point)
    {
        var walk = Movement.GetTimeToLocation(point, GlobalMapMovementType.Walk);
        var modifier = _description.GetEventTimeModifier(World);
        // A modifier of 1.5 and a walk of 200 seconds give 300, or 240 if that is the maximum.
        // Math.Clamp throws if the minimum exceeds the maximum, so the configured pair must be in
        // order.
        var period = Math.Clamp(modifier * walk, _description.MinEventTime, _description.MaxEventTime);
        LogGM($"Event time {period} = event_time_modifier {modifier} * walk time to location {walk}, "
            + $"clamped between min_event_time {_description.MinEventTime} and max_event_time {_description.MaxEventTime}");
        return period;
    }

    /// <summary>
    /// Callers build the text before the flag is read, so the expressions in it run even with the
    /// log off.
    /// </summary>
    private void LogGM(string text)
    {
        if (World.Providers.Debug.LogGlobalMap)
            GameLog.Info($"#GlobalMapEvent# {text}");
    }

    /// <summary>
    /// Keeps the price beside its point, so that filtering and sorting use the same figure.
    /// </summary>
    private readonly record struct PointCalculationResult(GlobalMapPointDescription Point, int EnergyToPoint);
}
