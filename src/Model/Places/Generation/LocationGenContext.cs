using System.Globalization;
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;
using Murvel.Shared.Randomness;
using Murvel.Shared.Selection;

namespace Murvel.Model.Places;

public enum StatisticsItemType
{
    Loot,
    Resource,
    Avatar,
    Landmark,
}

/// <summary>One run of the generator: its input, its only source of randomness, what its layers share, and its result.</summary>
public sealed class LocationGenContext
{
    private Run? _run;

    /// <param name="forTools">Also keep statistics and debug drawings, which the game has no use for.</param>
    public LocationGenContext(LocationInfo locationInfo, GenConditionValues conditions, bool forTools = false)
    {
        IsForTools = forTools;
        _run = new Run(
            locationInfo, conditions, new Shared.Randomness.Random(conditions.Seed), new ObjectSimpleGrid(locationInfo.ObjectsGrid), []);
        foreach (var node in locationInfo.RootNode?.BFSGenNode() ?? [])
            ItemsByNames.TryAdd(node.Name, node);
        if (conditions.IsPlacerGeneration)
            PlacingPath = new PlacingPath(forTools);
    }

    public bool IsForTools { get; }

    public LocationInfo LocationInfo => Running.LocationInfo;

    public GenConditionValues Conditions => Running.Conditions;

    /// <summary>Layouts are made again from their seed, so every draw and its place in the order are fixed for good.</summary>
    public SeededRandom Random => Running.Random;

    public ObjectSimpleGrid ObjectGrid => Running.ObjectGrid;

    /// <summary>The tree's nodes by name; of several, the one nearest to the root.</summary>
    public Dictionary<string, GenNode> ItemsByNames => Running.ItemsByNames;

    public LocationGenResult Result { get; } = new();

    public int LastItemUniqueId { get; private set; }

    /// <summary>The nodes and components that are being placed, outermost first.</summary>
    public List<object> Path { get; } = [];

    public Voronoi? Voronoi { get; set; }

    public CaveGraph? CaveGraph { get; set; }

    public CaveCellAutomate? CaveCellAutomate { get; set; }

    public List<List<Vector2>> LinesForDebugDrawing { get; } = [];

    public List<Vector2> PointsForDebugDrawing { get; } = [];

    /// <summary>The region whose biome or landmark is being placed.</summary>
    public Region? CurrentVoronoiRegion { get; set; }

    /// <summary>The vertex whose tiles are being placed.</summary>
    public CaveVertex? CurrentCaveVertice { get; set; }

    /// <summary>There in placer mode only.</summary>
    public PlacingPath? PlacingPath { get; }

    public Dictionary<StatisticsItemType, Dictionary<string, (int Placed, int Failed)>> Statistics { get; } = [];

    /// <summary>The named groups of points through which layers hand places to later layers.</summary>
    public Dictionary<string, List<TempGenPointResult>> TempGenPoint { get; } = [];

    private Run Running => _run ?? throw new InvalidOperationException("The generation has ended and its state is dropped.");

    public static string GetNodePathSegment(object? obj) => obj switch
    {
        GenNode node => "/" + node.Name,
        GenNodeComponent component => ":" + component.GetType().Name,
        _ => "UNKNOWN",
    };

    public string NextUniqueId() => LastItemUniqueId++.ToString(CultureInfo.InvariantCulture);

    public List<T> Shuffled<T>(IEnumerable<T> items) => Random.Shuffle(items.ToList());

    public CaveCellAutomate RequireCaveCells() =>
        CaveCellAutomate ?? throw new LocationGenerationException("tiles need a cave layer before them");

    public void LogError(string msg, Exception? exception = null) => GameLog.Error($"{msg} in {GetCurrentNodePath()}", exception);

    public void LogWaning(string msg) => GameLog.Warning($"{msg} in {GetCurrentNodePath()}");

    public string GetCurrentNodePath() => LocationInfo.LocationId + string.Concat(Path.Select(GetNodePathSegment));

    public void OnItemPlaced(StatisticsItemType itmType, string itm, bool isSuccess)
    {
        if (!IsForTools)
            return;

        var counts = Statistics.GetOrCreate(itmType);
        var (placed, failed) = counts.GetValueOrDefault(itm);
        counts[itm] = isSuccess ? (placed + 1, failed) : (placed, failed + 1);
    }

    public void DrawDebugPoint(Vector2 point)
    {
        if (IsForTools)
            PointsForDebugDrawing.Add(point);
    }

    public void DrawDebugLine(params ReadOnlySpan<Vector2> corners)
    {
        if (IsForTools)
            LinesForDebugDrawing.Add([.. corners]);
    }

    /// <summary>Drops all but the result and the diagram, which the scene needs. Nothing can be placed afterwards.</summary>
    public void CleanAfterGeneration()
    {
        _run = null;
        CaveGraph = null;
        CaveCellAutomate = null;
        CurrentVoronoiRegion = null;
        CurrentCaveVertice = null;
        Path.Clear();
        LinesForDebugDrawing.Clear();
        PointsForDebugDrawing.Clear();
        Statistics.Clear();
        TempGenPoint.Clear();
    }

    private sealed record Run(
        LocationInfo LocationInfo, GenConditionValues Conditions, SeededRandom Random, ObjectSimpleGrid ObjectGrid,
        Dictionary<string, GenNode> ItemsByNames);
}
