/*
 * Moves the player between named places and lets it search them for things. FindWay searches the
 * atlas over open routes and usable teleports, GoTo follows the legs it finds, and Seek combines
 * both to act on something here or set out for another place. The current place, the buildings
 * last seen and the times of vain searches are shared state: NoteArrival refreshes the first two,
 * and FindWay and Seek read them on the next move.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Worlds.Story;

/// <content>Getting about.</content>
public abstract partial class StoryPlayer
{
    /// <summary>Seconds until a place where something was sought in vain is worth another look.</summary>
    private const double Regrowth = 180;

    /// <summary>What has to be built before a way can be walked.</summary>
    public static readonly IReadOnlyDictionary<string, string> Obstacles = new Dictionary<string, string>
    {
        ["home_to_field"] = "mur_building_geoblocker_home_field",
        ["field_to_forest"] = "mur_building_geoblocker_t1",
        ["forest_to_foothill"] = "mur_building_geoblocker_t2",
        ["foothill_to_canyon"] = "mur_building_geoblocker_t3",
        ["canyon_to_coastline"] = "mur_building_region_1_canyon_boat",
        ["coastline_to_isle"] = "mur_building_region_1_coastline_bridge",
    };

    /// <summary>
    /// Holds the value of Time from which a search is worthwhile again. The key includes what was
    /// sought, so a place barren of one thing can still be searched for another.
    /// </summary>
    private readonly Dictionary<(string What, string Place), double> _barrenUntil = [];

    /// <summary>How far each line of buildings outside the home has come, as last seen.</summary>
    private readonly Dictionary<string, string> _landmarks = [];

    private string _place = "home";

    protected LocationModel Home => World.GlobalMap.GetHomeLocation()!;

    protected abstract LocationModel Location { get; }

    protected bool IsHome => _place == "home";

    /// <summary>Whether this location has a teleport to start from.</summary>
    protected virtual bool IsAtTeleport => true;

    /// <summary>The shortest way, by teleports too; null when there is none yet.</summary>
    private List<NavigationMapRouteDescription>? FindWay(string place)
    {
        // A breadth-first search in which the dictionary is both queue and visited set. TryAdd
        // keeps the first way found, which has the fewest legs, not the fewest metres. The current
        // place maps to an empty way, not null.
        var ways = new OrderedDictionary<string, List<NavigationMapRouteDescription>> { [_place] = [] };
        // Indexed because the loop body appends places to the collection it walks.
        for (int i = 0; i < ways.Count; i++)
        {
            (string from, var way) = ways.GetAt(i);
            // Teleports come before walks, so they win when both take equally many legs. Beyond
            // the start, only home offers them.
            foreach ((string to, var teleport) in (i == 0 ? IsAtTeleport : from == "home") ? Teleports() : [])
                ways.TryAdd(to, [.. way, teleport]);
            foreach (var route in Atlas.Instance.Routes.Where(route => Atlas.From(route) == from && IsOpen(route)))
                ways.TryAdd(Atlas.To(route), [.. way, route]);
        }

        return ways.GetValueOrDefault(place);
    }

    /// <summary>Those that are unlocked, and that the player can pay for.</summary>
    private IEnumerable<(string To, NavigationMapRouteDescription Teleport)> Teleports() =>
        from route in Atlas.Instance.Routes
        where route.Level == 0 && (Atlas.To(route) == "home"
            ? Player.NavigationMap.HasAnyTeleportationUnlocked()
            : Player.NavigationMap.IsTeleportationUnlocked(route.Location))
        from teleport in route.Location.IncomeTeleportationRoutes.Take(1)
        where teleport.Price == 0 || teleport.Price <= Gold
        select (Atlas.To(route), teleport);

    /// <summary>
    /// A route without a requirement yields null here, which counts as met. An obstacle needs
    /// exactly its listed building id among those last seen.
    /// </summary>
    private bool IsOpen(NavigationMapRouteDescription route) => route.Requirement?.Check(Player, World) != false
        && (!Obstacles.TryGetValue(route.Id, out string? obstacle) || _landmarks.ContainsValue(obstacle));

    private Move GoTo(string place)
    {
        if (_place == place)
            return Move.Ready;
        if (FindWay(place) is not { } way)
            return Move.Locked;

        way.ForEach(Follow);
        return Did("arrives", 0);
    }

    protected void NoteArrival()
    {
        // Must precede the change of place, since IsHome decides where the time is booked: last
        // booked at 100 s and arriving at 160 s, the 60 s belong to the place left.
        TallyTime();
        _place = Atlas.Instance.PlacesOf(Location.Description.Id)[0];
        NoteLandmarks();
    }

    /// <summary>A player who goes on from a save remembers what has been built.</summary>
    protected void RecallLandmarks()
    {
        foreach (var location in World.GlobalMap.GetLocations())
            NoteLandmarks(location);
    }

    protected void NoteLandmarks() => NoteLandmarks(Location);

    private void NoteLandmarks(LocationModel location)
    {
        // Keyed by root id, so a later stage of a building replaces the earlier one.
        foreach (var building in location.Buildings.Values)
            _landmarks[building.Description.RootId] = building.Description.Id;
    }

    /// <summary>Does something with the nearest of some things here, or sets out for the next place that may have one.</summary>
    private Move Seek<T>(string what, List<string> places, Func<IEnumerable<T>> things, Func<T, Vector3> positionOf, Func<T, Move> act)
        where T : class
    {
        if (places.Contains(_place))
        {
            if (Nearest(things(), positionOf) is null && things().Any(thing => ClearWayTo(positionOf(thing))))
                return Did("clears the way", 0);
            if (Nearest(things(), positionOf) is null)
                LookAround(until: () => Nearest(things(), positionOf) is not null);
            if (Nearest(things(), positionOf) is { } nearest)
                return act(nearest);
            // At 1000 s this bars the search here until 1180 s, which also keeps the choice below
            // from picking this place again.
            _barrenUntil[(what, _place)] = Time + Regrowth;
        }

        var reachable = places.Where(place => FindWay(place) is not null).OrderBy(place => FindWay(place)!.Count).ToList();
        if (reachable.Count == 0)
            return Move.Locked;
        // A place never searched in vain reads as 0 and qualifies at once. Waiting means that
        // places can be reached but all are still barren.
        return reachable.Find(place => _barrenUntil.GetValueOrDefault((what, place)) <= Time) is { } next ? GoTo(next) : Move.Waiting;
    }

    /// <summary>
    /// Reach is tested in order of distance, so an unreachable thing 3 m away yields to a reachable
    /// one at 5 m.
    /// </summary>
    private T? Nearest<T>(IEnumerable<T> things, Func<T, Vector3> positionOf)
        where T : class =>
        things.OrderBy(thing => Vector3.DistanceSquared(positionOf(thing), Hero.Position))
            .FirstOrDefault(thing => CanReach(positionOf(thing)));

    private Move UnlockTeleport(string place)
    {
        var teleport = References.Buildings.Values.FirstOrDefault(building => building.Type == "teleport" && PlaceOf(building) == place)
            ?? throw Stuck($"{place} has no teleport");
        // Takes several moves: while building or travelling still acts, that outcome is returned,
        // and the step onto the teleport runs only once both report Ready.
        return Then(All(() => Build(teleport), () => GoTo(place)), () =>
        {
            StepOnTeleport();
            return Did("unlocks the teleport");
        });
    }
}
