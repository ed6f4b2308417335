namespace Murvel.Worlds.Story;

/// <content>Getting about.</content>
public sealed partial class StoryPlayer
{
    /// <summary>How much longer a walk is than the straight line.</summary>
    private const float Detour = 1.25f;

    private const double LoadingTime = 5;
    private const double TeleportTime = 15;

    /// <summary>Seconds until a place where something was sought in vain is worth another look.</summary>
    private const double Regrowth = 180;

    /// <summary>What has to be built before a way can be walked.</summary>
    private static readonly Dictionary<string, string> Obstacles = new()
    {
        ["home_to_field"] = "mur_building_geoblocker_home_field",
        ["field_to_forest"] = "mur_building_geoblocker_t1",
        ["forest_to_foothill"] = "mur_building_geoblocker_t2",
        ["foothill_to_canyon"] = "mur_building_geoblocker_t3",
        ["canyon_to_coastline"] = "mur_building_region_1_canyon_boat",
        ["coastline_to_isle"] = "mur_building_region_1_coastline_bridge",
    };

    private readonly Dictionary<(string What, string Place), double> _barrenUntil = [];

    /// <summary>How far each line of buildings outside the home has come, as last seen.</summary>
    private readonly Dictionary<string, string> _landmarks = [];

    private string _place = "home";

    private bool IsHome => _place == "home";

    /// <summary>The shortest way, by teleports too; null when there is none yet.</summary>
    private List<NavigationMapRouteDescription>? FindWay(string place)
    {
        var ways = new OrderedDictionary<string, List<NavigationMapRouteDescription>> { [_place] = [] };
        foreach (var route in Atlas.Instance.Routes.Where(route => route.Level == 0))
        {
            var isOpen = Atlas.To(route) == "home" ? Player.NavigationMap.HasAnyTeleportationUnlocked()
                : Player.NavigationMap.IsTeleportationUnlocked(route.Location);
            if (isOpen && route.Location.IncomeTeleportationRoutes is [var teleport, ..])
                ways.TryAdd(Atlas.To(route), [teleport]);
        }

        for (int i = 0; i < ways.Count; i++)
        {
            (string from, var way) = ways.GetAt(i);
            foreach (var route in Atlas.Instance.Routes.Where(route => Atlas.From(route) == from && IsOpen(route)))
                ways.TryAdd(Atlas.To(route), [.. way, route]);
        }

        return ways.GetValueOrDefault(place);
    }

    private bool IsOpen(NavigationMapRouteDescription route) => route.Requirement?.Check(Player, World) != false
        && (!Obstacles.TryGetValue(route.Id, out string? obstacle) || _landmarks.ContainsValue(obstacle));

    private Move GoTo(string place)
    {
        if (_place == place)
            return Move.Ready;
        if (FindWay(place) is not { } way)
            return Move.Locked;

        foreach (var route in way)
        {
            // An exit lies where one arrives by the way back.
            if (route.Id.Contains("_to_"))
                WalkTo(EntranceAt($"{Atlas.From(route)}_from_{Atlas.To(route)}"));
            else
                Spend(TeleportTime);
            LeaveScene();
            Test.Travel(route.Id);
            _place = Atlas.Instance.PlacesOf(route.GetTargetLocation().Id)[0];
            Arrive(EntranceAt(route.Entrance.Id));
            Spend(LoadingTime);
        }

        return Did("arrives", 0);
    }

    private Vector3 EntranceAt(string entranceId) => LocationEntranceSpawnPosition.Generate(Test.Location, entranceId, out _, World);

    private void WalkTo(Vector3 point)
    {
        var way = (point - Hero.Position) with { Y = 0 };
        Spend(way.Length() * Detour / Hero.GetDesiredSpeed(1));
        Hero.SetPosition(point + Vector3.UnitZ);
        Test.HeatAround(point);
    }

    /// <summary>What the client does when a scene begins.</summary>
    private void Arrive(Vector3? position)
    {
        if (IsHome && Test.SimulateAway() > 0)
            Test.Away.FinishOfflineState();
        if (position is { } at)
            Hero.SetPosition(at);
        World.SimulationExecution.EnterExecutionScope(IsHome);
        Test.StartBattle();
        World.Tutorial.UpdateOnEnterLocation();
        Test.HeatAround(Hero.Position);
        NoteLandmarks();
    }

    private void LeaveScene()
    {
        SendWorkersOff();
        World.SimulationExecution.ExitExecutionScope();
        Test.ClearStage();
    }

    private void NoteLandmarks()
    {
        foreach (var building in Test.Location.Buildings.Values)
            _landmarks[building.Description.RootId] = building.Description.Id;
    }

    /// <summary>Finds the nearest of some things here and does something with it, or else sets out for the next place that may have one.</summary>
    private Move Seek<T>(string what, List<string> places, Func<IEnumerable<T>> things, Func<T, Vector3> positionOf, Func<T, Move> act)
        where T : class
    {
        if (places.Contains(_place))
        {
            if (!things().Any())
                Test.Explore();
            if (things().MinBy(thing => Vector3.DistanceSquared(positionOf(thing), Hero.Position)) is { } nearest)
                return act(nearest);
            _barrenUntil[(what, _place)] = Time + Regrowth;
        }

        var reachable = places.Where(place => FindWay(place) is not null).OrderBy(place => FindWay(place)!.Count).ToList();
        if (reachable.Count == 0)
            return Move.Locked;
        return reachable.Find(place => _barrenUntil.GetValueOrDefault((what, place)) <= Time) is { } next ? GoTo(next) : Move.Waiting;
    }

    private Move UnlockTeleport(string place)
    {
        var teleport = References.Buildings.Values.FirstOrDefault(building => building.Type == "teleport" && PlaceOf(building) == place)
            ?? throw Stuck($"{place} has no teleport");
        return Then(All(() => Build(teleport), () => GoTo(place)), () =>
        {
            Player.NavigationMap.SetTeleportationUnlocked(Player.NavigationMap.CurrentGlobalMapLocationDescription);
            return Did("unlocks the teleport");
        });
    }
}
