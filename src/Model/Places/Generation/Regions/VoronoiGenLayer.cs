using System.Numerics;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>
/// Lays out an open-air location: regions with lakes, rivers, roads, an entrance, walls of rock, landmarks and biomes. It always
/// covers the whole object grid, wherever its node is placed.
/// </summary>
[TypeKey<GenNodeComponent>("voronoi")]
public sealed partial class VoronoiGenLayer(RawNode descrNode, GenNode node, GenNodesDatabase genNodesDatabase)
    : GenLayer<VoronoiGenLayerChild>(descrNode, node)
{
    public int MinSites { get; } = descrNode.GetInt("min_sites");

    public int MaxSites { get; } = descrNode.GetInt("max_sites");

    /// <summary>Passes that even the regions out.</summary>
    public int LloydRelaxation { get; } = descrNode.GetInt("lloyd_relaxation");

    /// <summary>A lake that ends up with only lakes around it can't be joined to the roads, and fails the generation.</summary>
    public float LakeChance { get; } = descrNode.GetFloat("lake_chance");

    public float MaxRiverSize { get; } = descrNode.GetFloat("max_river_size");

    /// <summary>Of the river, then of each further tributary.</summary>
    public IReadOnlyList<float> RiverChances { get; } = descrNode.GetFloatList("river_chances");

    public float CenterRocksChance { get; } = descrNode.GetFloat("center_rocks_chance");

    public float BorderRocksChance { get; } = descrNode.GetFloat("border_rocks_chance");

    /// <summary>The width of a rock, and so the length that a side must exceed to take a road or a spawn point.</summary>
    public float MaxRockSize { get; } = descrNode.GetFloat("MaxRockSize");

    public string CenterRocksPointsGroup { get; } = descrNode.GetString("CenterRocksPointsGroup");

    /// <summary>For the lines along the border at corners without a wall.</summary>
    public string BorderRocks1PointsGroup { get; } = descrNode.GetString("BorderRocks1PointsGroup");

    /// <summary>For the lines along the border where a wall meets it.</summary>
    public string BorderRocks2PointsGroup { get; } = descrNode.GetString("BorderRocks2PointsGroup");

    public bool IsConnectDeadEnds { get; } = descrNode.GetBool("is_connect_dead_ends");

    public float RoadsChance { get; } = descrNode.GetFloat("roads_chance");

    /// <summary>By priority.</summary>
    public IReadOnlyList<LandmarkGroup> LandMarksGroups { get; } =
    [
        .. descrNode.GetNodeList("LandMarksGroups")
            .Select(map => new LandmarkGroup(map, genNodesDatabase))
            .OrderBy(group => group.Priority),
    ];

    protected override void InnerPopulate(LocationGenContext ctx, LayerPose pose)
    {
        var voronoi = ctx.Voronoi = GenerateVoronoi(ctx);
        if (ctx.Random.value < LakeChance)
            GenerateLakes(ctx, voronoi);
        var hasRiver = GenerateRiver(ctx, voronoi);
        GenerateRoads(ctx, voronoi);
        if (hasRiver)
        {
            foreach (var road in voronoi.Roads)
                foreach (var region in road.Regions)
                    TryPlaceBridgePoints(ctx, road.CrossedEdge, region.roadCenter, road.CrossedEdge.Center);
            PlaceLineNode(ctx, child => child.IsRiver, "is_river");
        }

        GenerateCenterRocks(voronoi);
        CalcRegionsHardLevel(voronoi, GenerateEntrance(voronoi, ctx));
        PlaceNpcSpawnPoints(voronoi, ctx);

        var (hasCenterRocks, hasBorderRocks) = (ctx.Random.value < CenterRocksChance, ctx.Random.value < BorderRocksChance);
        if (hasCenterRocks)
            PlaceCenterRocks(voronoi, ctx);
        if (hasBorderRocks)
            PlaceBorderRocks(voronoi, ctx);
        if (hasCenterRocks || hasBorderRocks)
            PlaceLineNode(ctx, child => child.IsRocks, "is_rocks");

        if (ctx.Random.value < RoadsChance)
            PlaceRoads(voronoi, ctx);
        GenerateLandMarks(voronoi, ctx);
        GenerateBioms(voronoi, ctx);
    }

    protected override void InnerValidate(ILocationValidationContext ctx)
    {
        base.InnerValidate(ctx);
        var landmarks = LandMarksGroups.SelectMany(group => group.LandMarks, (group, landmark) => (group, landmark)).ToList();
        Require(MinSites >= 4, "MinSites < 4");
        Require(ChildrenOf(VoronoiItemType.SpawnPoint).Count == 1, "playerSpawnPoints.Count != 1");
        Require(ChildrenOf(VoronoiItemType.EventNpcSpawnPoint).Count == 1, "npcSpawnPoints.Count != 1");
        Require(ChildrenOf(VoronoiItemType.Road).Count == 1, "roads.Count != 1");
        if (ChildrenOf(VoronoiItemType.Road).Exists(road => road.Node.Size.Z > 5))
            ctx.LogWarning("maxRoadSize > 5f");
        Require(ChildrenOf(VoronoiItemType.Biom).Count > 0, "bioms.Count < 1");

        foreach (var (_, landmark) in landmarks)
        {
            var biome = landmark.VoronoiLandmarkBiom;
            Require(
                biome == "" || ctx.GetLocationRootBFSGenNode().Count(other => other.Name == biome) == 1,
                $"Landmark has bad VoronoiLandmarkBiom:{biome} lm:{landmark.Comment}");
        }

        if (RiverChances.Any(chance => chance > 0))
        {
            Require(ctx.LocationWaterMaterial != "", "RiverChances > 0 but Location.WaterMaterial is empty");
            RequireOneChild("river");
        }

        if (CenterRocksChance > 0 || BorderRocksChance > 0)
            RequireOneChild("rocks");
        foreach (var child in Children)
        {
            var isInUse = child.VoronoiType
                is VoronoiItemType.SpawnPoint or VoronoiItemType.EventNpcSpawnPoint or VoronoiItemType.Road or VoronoiItemType.Biom;
            Require(isInUse, $"child {child.Node.Name} has bad voronoi type");
        }

        foreach (var (group, landmark) in landmarks)
        {
            Require(landmark.SpawnChance <= 1, $"SpawnChance > 1f for {group.Comment}/{landmark.Comment}");
            landmark.LmNode.Validate(ctx);
        }

        void RequireOneChild(string name) =>
            Require(Node.Nodes.Count(child => child.Name == name) == 1, $"amount of children with name '{name}' != 1");

        void Require(bool condition, string error)
        {
            if (!condition)
                ctx.LogError(error);
        }
    }

    /// <summary>How far lines that reach the border go on beyond it, so that they end out of sight.</summary>
    private static float Overhang(LocationGenContext ctx) => 2 * ctx.LocationInfo.ChunksGrid.CellSize;

    private List<VoronoiGenLayerChild> ChildrenOf(VoronoiItemType type) => [.. Children.Where(child => child.VoronoiType == type)];

    private Voronoi GenerateVoronoi(LocationGenContext ctx)
    {
        var (random, size) = (ctx.Random, ctx.ObjectGrid.Tr.Size3.xz());
        var sites = new Vector2[random.Range(MinSites, MaxSites + 1)];
        for (var i = 0; i < sites.Length; i++)
            sites[i] = new Vector2(random.Range(0, size.X), random.Range(0, size.Y));

        var diagram = new VoronoiDiagram(sites, size, random);
        for (var pass = 0; pass < LloydRelaxation; pass++)
            diagram = new VoronoiDiagram(diagram.Polygons.Select(GeometryFunctions.Mean), size, random);
        return VoronoiConverter.Convert(diagram, -size / 2);
    }

    /// <summary>Places the child whose layers dress the lines; without scale, because it covers no ground itself.</summary>
    private void PlaceLineNode(LocationGenContext ctx, Func<GenNode, bool> hasFlag, string flag)
    {
        var child = Node.Nodes.FirstOrDefault(hasFlag) ?? throw new LocationGenerationException($"no child has the flag '{flag}'");
        child.Place(ctx, Vector3.Zero, Vector3.Zero, Quaternion.Identity, ctx.NextUniqueId());
    }
}
