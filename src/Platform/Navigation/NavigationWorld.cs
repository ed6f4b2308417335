using System.Numerics;
using System.Runtime.InteropServices;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Navigation;

/// <summary>
/// The walkable ground of a stage. Whoever builds the location says what is solid, by calling <see cref="Rebuild"/> with
/// everything whenever something changed; only the ground around the change is worked out anew.
/// </summary>
public sealed class NavigationWorld
{
    // A rebuild always takes as long, in frames, so that a run with the same frames goes the same way.
    private const int BuildFrames = 3;
    private const float NearEnough = 2;

    private readonly Stage _stage;
    private readonly ObstacleWatch _obstacles;
    private readonly List<NavMeshSource> _sources = [];

    // The worker reads it while a rebuild runs.
    private readonly List<NavMeshSource> _building = [];
    private NavMeshGrid? _grid;
    private TileWorkshop? _workshop;
    private PathFinder? _finder;
    private Task<NavMeshTile[]>? _running;
    private NavMeshBuild? _runningBuild;
    private NavMeshBuild? _nextBuild;
    private long _dueFrame;

    internal NavigationWorld(Stage stage)
    {
        _stage = stage;
        _obstacles = new ObstacleWatch(stage.Time);
    }

    public NavMeshSettings Settings { get; private set; } = NavMeshSettings.Default;

    /// <summary>Ground was built, and something can be asked about it.</summary>
    public bool HasGround => _grid is not null;

    internal List<NavMeshAgent> Agents { get; } = [];

    internal ObstacleWatch Obstacles => _obstacles;

    internal NavMeshGrid? Grid => _grid;

    /// <summary>Forgets the ground and begins with the size of a new location; without this the first sources give the size.</summary>
    public void SetArea(Bounds area, NavMeshSettings? settings = null)
    {
        _running?.Wait();
        _running = null;
        _runningBuild?.Finish();
        _runningBuild = null;
        Settings = settings ?? Settings;
        var tile = NavMeshTile.Width * Settings.CellSize;
        var origin = new Vector2(area.Min.X, area.Min.Z);
        var (columns, rows) = ((int)MathF.Ceiling(area.Size.X / tile), (int)MathF.Ceiling(area.Size.Z / tile));
        _grid = new NavMeshGrid(origin, Math.Max(columns, 1), Math.Max(rows, 1), Settings);
        _workshop = new TileWorkshop(origin, _grid.Columns, _grid.Rows, Settings);
        _finder = new PathFinder(_grid);
    }

    /// <summary>Works out the ground from all that is solid while the game goes on. One rebuild runs at a time, the next one waits.</summary>
    public NavMeshBuild Rebuild(IReadOnlyCollection<NavMeshSource> sources)
    {
        _sources.Clear();
        _sources.AddRange(sources);
        return Request();
    }

    /// <summary>Forgets the ground and what it was built from.</summary>
    public void Clear()
    {
        _running?.Wait();
        var (running, next) = (_runningBuild, _nextBuild);
        (_running, _runningBuild, _nextBuild, _grid, _workshop, _finder) = (null, null, null, null, null, null);
        _sources.Clear();
        _building.Clear();
        running?.Finish();
        next?.Finish();
    }

    /// <summary>The same before it returns, for loading screens.</summary>
    public void RebuildNow(IReadOnlyCollection<NavMeshSource> sources)
    {
        var build = Rebuild(sources);
        while (!build.IsDone)
            FinishRunning();
    }

    /// <summary>The point of the ground nearest to another, if there is one within a distance.</summary>
    public Vector3? Nearest(Vector3 point, float distance, int areas = NavMeshAreas.All) =>
        FindRegion(point, distance, areas)?.Point;

    /// <summary>Fills the path with the way between two points, both of which must be near the ground.</summary>
    public NavMeshPathStatus FindPath(Vector3 from, Vector3 to, NavMeshPath path, int areas = NavMeshAreas.All)
    {
        path.Clear();
        if (FindRegion(from, NearEnough, areas) is { } start && FindRegion(to, NearEnough, areas) is { } end)
            _finder!.Find(start.Region, start.Point, end.Region, end.Point, areas, path);
        return path.Status;
    }

    /// <summary>Where somebody who goes straight from one point to the other has to stop; null when the way is free.</summary>
    public NavMeshHit? Cast(Vector3 from, Vector3 to, int areas = NavMeshAreas.All)
    {
        if (_grid is null || FindRegion(from, NearEnough, areas) is not { } start)
            return new NavMeshHit(from, Vector3.Zero, 0);
        // Walkers get nearer to a wall than paths do. Their way is followed alongside, where paths may go.
        var aside = (start.Point - from) with { Y = 0 };
        if (aside.Length() > Settings.AgentRadius)
            aside = Vector3.Zero;
        return GroundWalk.Cast(_grid, start.Point, to + aside, areas, out _);
    }

    /// <summary>Lays a way onto the ground, through which the straight lines between its corners may cut.</summary>
    /// <param name="way">From its goal to the walker.</param>
    /// <param name="reach">Metres around the walker in which that is done.</param>
    /// <param name="result">Its corners, with points on the ground between them.</param>
    public void FollowGround(IReadOnlyList<Vector3> way, float reach, List<Vector3> result)
    {
        result.Clear();
        if (_grid is null || way.Count == 0)
            result.AddRange(way);
        else
            GroundWalk.FollowGround(_grid, way, reach, result);
    }

    /// <summary>
    /// Whether something that walkers go around stands in the way of a body between two points. Physics can't tell: most of it has no
    /// collider there.
    /// </summary>
    public bool IsObstructed(Vector3 from, Vector3 to)
    {
        // Cells that are partly too narrow are closed, so a gap needs more room than a body.
        var room = Settings.AgentRadius + 1.5f * Settings.CellSize;
        return Any(CollectionsMarshal.AsSpan(_sources)) || Any(_obstacles.Known);

        bool Any(ReadOnlySpan<NavMeshSource> sources)
        {
            foreach (ref readonly var source in sources)
            {
                if (source is { Area: NavMeshAreas.NotWalkable, Shape: not (NavMeshShape.Mesh or NavMeshShape.Terrain) }
                    && source.IsInTheWay(from, to, room))
                    return true;
            }

            return false;
        }
    }

    /// <summary>The walkable ground as rectangles of two triangles each, for maps and for looking at it.</summary>
    public (Vector3[] Corners, int[] Indices) Triangulate()
    {
        var corners = new List<Vector3>();
        var indices = new List<int>();
        foreach (var region in _grid?.Tiles.SelectMany(static tile => tile.Regions) ?? [])
        {
            var first = corners.Count;
            foreach (var (x, z) in (ReadOnlySpan<(int, int)>)[(0, 0), (0, 1), (1, 0), (1, 1)])
            {
                var (column, row) = (x == 0 ? region.Left : region.Right, z == 0 ? region.Low : region.High);
                var place = _grid!.CornerOf(column + x, row + z);
                corners.Add(new Vector3(place.X, _grid.FloorOf(region, column, row).Height, place.Y));
            }
            indices.AddRange([first, first + 1, first + 2, first + 2, first + 1, first + 3]);
        }
        return ([.. corners], [.. indices]);
    }

    /// <summary>Takes over ground that is ready and follows obstacles that were moved.</summary>
    internal void Update()
    {
        if (_obstacles.HaveSettled() && _grid is not null)
            Request();
        if (_running is not null && _stage.Time.FrameCount >= _dueFrame)
            FinishRunning();
    }

    private NavMeshBuild Request()
    {
        var build = _nextBuild ??= new NavMeshBuild();
        StartNext();
        return build;
    }

    private void StartNext()
    {
        if (_running is not null || _nextBuild is null)
            return;
        (_runningBuild, _nextBuild) = (_nextBuild, null);
        var sources = _building;
        sources.Clear();
        sources.AddRange(_sources);
        sources.AddRange(_obstacles.Sources());
        if (_grid is null)
            SetAreaAround(sources);
        var workshop = _workshop!;
        _dueFrame = _stage.Time.FrameCount + BuildFrames;
        _running = Task.Run(() => workshop.Build(sources));
    }

    private void SetAreaAround(List<NavMeshSource> sources)
    {
        var build = _runningBuild;
        _runningBuild = null;
        SetArea(sources.Aggregate(default(Bounds), static (all, source) => all.With(new SolidShape(source).Bounds)));
        _runningBuild = build;
    }

    private void FinishRunning()
    {
        var (running, build) = (_running!, _runningBuild!);
        (_running, _runningBuild) = (null, null);
        try
        {
            var tiles = running.GetAwaiter().GetResult();
            foreach (var tile in tiles)
                _grid!.Replace(tile);
            for (var i = 0; i < Agents.Count && tiles.Length > 0; i++)
                Agents[i].AdaptToGround();
        }
        catch (Exception error)
        {
            _stage.Log.Exception(error, "the rebuild of the walkable ground");
        }
        StartNext();
        build.Finish();
    }

    private (NavMeshRegion Region, Vector3 Point)? FindRegion(Vector3 point, float distance, int areas) =>
        _grid?.Nearest(point, distance, areas);
}
