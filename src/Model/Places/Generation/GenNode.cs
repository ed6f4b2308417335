using System.Numerics;
using System.Text.RegularExpressions;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>
/// A node of a location's generation tree: a footprint, components that do the work, and child nodes for its layer to lay out.
/// A tree never changes once it is built, so all runs can share it.
/// </summary>
public partial class GenNode
{
    private readonly List<GenNodeComponent> _components;

    protected GenNode(RawNode descrNode, GenNodesDatabase genNodesDB)
    {
        Name = descrNode.GetString("name");
        DbPath = descrNode.GetString("DbPath");
        Size = descrNode.GetVector3("size", 1, 1, 1);
        IsSphere = descrNode.GetBool("is_sphere");
        WriteInObjectGrid = descrNode.GetBool("write_in_object_grid");
        ReadRole(descrNode);
        ReadTiles(descrNode);
        Nodes = descrNode.GetNodeList("items").ConvertAll(item => Builder(item, genNodesDB));
        _components = [];
        AddComponents(descrNode, genNodesDB);
        UniqueRuntimeId = genNodesDB.NextRuntimeId();
    }

    public string Name { get; protected init; }

    public string DbPath { get; }

    /// <summary>Of the footprint, in metres; a sphere's diameter is its x.</summary>
    public Vector3 Size { get; }

    public bool IsSphere { get; }

    /// <summary>Where a place layer puts this node, relative to the layer.</summary>
    public Vector3 Position { get; private set; }

    public bool WriteInObjectGrid { get; }

    public string PlacerManagerId { get; private set; } = "";

    public string LandmarkId { get; private set; } = "";

    public bool IsRiver { get; private set; }

    public bool IsRocks { get; private set; }

    public bool IsLandmarkSetting { get; private set; }

    /// <summary>The footprint's area.</summary>
    public float Square => IsSphere ? MathF.PI * (Size.X / 2) * (Size.X / 2) : Size.X * Size.Z;

    public float MaxBBSize => IsSphere ? Size.X : Math.Max(Size.X, Size.Z);

    public float MinBBSize => IsSphere ? Size.X : Math.Min(Size.X, Size.Z);

    /// <summary>The footprint's diagonal.</summary>
    public float MaxSize => IsSphere ? Size.X : Size.xz().Length();

    public IReadOnlyList<GenNodeComponent> Components => _components;

    public IReadOnlyList<GenNode> Nodes { get; }

    /// <summary>Tells nodes apart, also two references to the same one.</summary>
    public int UniqueRuntimeId { get; }

    public static GenNode Builder(RawNode descrNode, GenNodesDatabase genNodesDB) => descrNode.GetString("type") switch
    {
        "" or "normal" => new GenNode(descrNode, genNodesDB),
        "reference" => new ReferenceGenNode(descrNode, genNodesDB),
        var type => throw new NotSupportedException($"unknown type of generation node: '{type}'"),
    };

    public static string StripNotWordSymbols(string str) => NotWordSymbol().Replace(str, "_");

    public static string NodeName2FileName(string nodeName) => StripNotWordSymbols(nodeName) + ".json";

    public static string NodeName2DirName(string nodeName) => StripNotWordSymbols(nodeName.Split('.')[^1]);

    /// <summary>This node and all below it, level by level.</summary>
    public List<GenNode> BFSGenNode()
    {
        List<GenNode> nodes = [this];
        for (var i = 0; i < nodes.Count; i++)
            nodes.AddRange(nodes[i].Nodes);
        return nodes;
    }

    public T? GetComponent<T>()
        where T : GenNodeComponent
    {
        foreach (var component in _components)
        {
            if (component is T found)
                return found;
        }

        return null;
    }

    /// <summary>The marker components by which a layer knows its children.</summary>
    public List<T> GetLayerChildren<T>()
        where T : GenNodeComponent => [.. Nodes.Select(node => node.GetComponent<T>()).OfType<T>()];

    /// <summary>Whether no cell under the footprint has a value of <paramref name="maxFreeSpace"/> or less.</summary>
    public bool CanPlace(LocationGenContext ctx, Vector3 scale, Vector3 pos, Quaternion rot, int maxFreeSpace) =>
        ctx.ObjectGrid.CanPlaceItem(scale * Size, pos, rot, maxFreeSpace, IsSphere);

    /// <summary>Places the node unscaled, under the run's next id.</summary>
    public void Place(LocationGenContext ctx, Vector3 pos, Quaternion rot) => Place(ctx, Vector3.One, pos, rot, ctx.NextUniqueId());

    /// <summary>
    /// Places the node's components at a pose in the world. After a failure the context's path is left as it is, to name the culprit.
    /// </summary>
    public void Place(LocationGenContext ctx, Vector3 scale, Vector3 pos, Quaternion rot, string uniqueId)
    {
        ctx.Path.Add(this);
        if (ctx.PlacingPath is { } path)
        {
            Record(ctx, path, scale, pos, rot, uniqueId);
        }
        else
        {
            if (WriteInObjectGrid)
                ctx.ObjectGrid.PlaceItem(scale * Size, pos, rot, IsSphere);

            // What lies under a placer manager is spawned by the live population instead.
            if (!ctx.Conditions.IsAdditionalNormalGeneration || PlacerManagerId == "")
                PlaceComponents(ctx, scale, pos, rot, uniqueId);
        }

        ctx.Path.RemoveAt(ctx.Path.Count - 1);
    }

    /// <summary>Reads what a reference node may say differently from its target.</summary>
    protected void ReadRole(RawNode descrNode)
    {
        Position = descrNode.GetVector3("position");
        PlacerManagerId = descrNode.GetString("placer_manager_id", PlacerManagerId);
        LandmarkId = descrNode.GetString("landmark_id", LandmarkId);
        IsRiver = descrNode.GetBool("is_river");
        IsRocks = descrNode.GetBool("is_rocks");
        IsLandmarkSetting = descrNode.GetBool("is_lm_settings");
    }

    protected void AddComponents(RawNode descrNode, GenNodesDatabase genNodesDB) =>
        _components.AddRange(descrNode.GetNodeList("components").ConvertAll(map => GenNodeComponent.Builder(map, this, genNodesDB)));

    [GeneratedRegex(@"\W")]
    private static partial Regex NotWordSymbol();

    private void Record(LocationGenContext ctx, PlacingPath path, Vector3 scale, Vector3 pos, Quaternion rot, string uniqueId)
    {
        var footprint = WriteInObjectGrid ? path.AddInstruction(new ObjectGridPlaceItem(scale * Size, pos, rot, IsSphere)) : null;
        if (PlacerManagerId != "")
            path.PushPlacerManagerItem(ctx, new PlacerManagerItem(PlacerManagerId, scale, pos, rot));
        var landmark = LandmarkId != "" ? path.AddInstruction(new LandmarkItem(LandmarkId)) : null;

        PlaceComponents(ctx, scale, pos, rot, uniqueId);

        if (landmark != null)
            path.RemoveInstruction(landmark);
        if (PlacerManagerId != "")
            path.PopPlacerManagerItem();
        if (footprint != null)
            path.RemoveInstruction(footprint);
    }

    private void PlaceComponents(LocationGenContext ctx, Vector3 scale, Vector3 pos, Quaternion rot, string uniqueId)
    {
        foreach (var component in _components)
            component.Place(ctx, scale, pos, rot, uniqueId);
    }
}
