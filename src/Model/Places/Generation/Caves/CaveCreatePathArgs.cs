/*
 * Reads one digging rule from a node, judges vertices by it and writes it back with Save.
 * CaveGenLayer asks IsStart for the first vertex of a path, IsAny for those it passes through and
 * IsEnd for the last. Both end tests go through Matches, which includes IsAny, so the range of
 * border distances binds the whole path. The values are read once, at construction, and have no
 * setters.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>How one path of a cave is dug. A negative distance to the border, like an empty list, admits any vertex.</summary>
public sealed class CaveCreatePathArgs(RawNode node)
{
    /// <summary>
    /// Starts from an empty node, so each property takes the default that its getter gives for a
    /// missing key.
    /// </summary>
    public CaveCreatePathArgs()
        : this([])
    {
    }

    public string Comment { get; } = node.GetString("Comment");

    public bool Disabled { get; } = node.GetBool("Disabled");

    public int Start_DistToBorder { get; } = node.GetInt("Start_DistToBorder");

    public IReadOnlyList<string> Start_PathMarker { get; } = node.GetStringList("Start_PathMarker");

    public IReadOnlyList<string> Start_VertexMarker { get; } = node.GetStringList("Start_VertexMarker");

    public int End_DistToBorder { get; } = node.GetInt("End_DistToBorder");

    public IReadOnlyList<string> End_PathMarker { get; } = node.GetStringList("End_PathMarker");

    public IReadOnlyList<string> End_VertexMarker { get; } = node.GetStringList("End_VertexMarker");

    public int MinDistToBorder { get; } = node.GetInt("MinDistToBorder");

    public int MaxDistToBorder { get; } = node.GetInt("MaxDistToBorder", 99);

    /// <summary>In vertices, with both ends.</summary>
    public int MinPathLength { get; } = node.GetInt("MinPathLength");

    /// <summary>
    /// CaveGenLayer throws for an enabled rule whose lengths break 2 &lt;= MinPathLength &lt;=
    /// MaxPathLength &lt;= 20.
    /// </summary>
    public int MaxPathLength { get; } = node.GetInt("MaxPathLength");

    public string PathMarker { get; } = node.GetString("PathMarker");

    public string StartVertexMarker { get; } = node.GetString("StartVertexMarker");

    public string EndVertexMarker { get; } = node.GetString("EndVertexMarker");

    public string CorridorMarker { get; } = node.GetString("CorridorMarker");

    public bool IsAny(CaveVertex v) => MinDistToBorder <= v.DistToBorder && v.DistToBorder <= MaxDistToBorder;

    public bool IsStart(CaveVertex v) => Matches(v, Start_DistToBorder, Start_PathMarker, Start_VertexMarker);

    /// <summary>Without end markers, a path ends in untouched rock.</summary>
    public bool IsEnd(CaveVertex v) =>
        Matches(v, End_DistToBorder, End_PathMarker, End_VertexMarker) && (End_PathMarker.Count + End_VertexMarker.Count > 0 || !v.IsDug);

    /// <summary>
    /// Uses the same keys as the initializers above; a property added there must be added here too,
    /// or it is lost on saving.
    /// </summary>
    public RawNode Save() => new()
    {
        ["Comment"] = Comment,
        ["Disabled"] = Disabled,
        ["Start_DistToBorder"] = Start_DistToBorder,
        ["Start_PathMarker"] = new RawList(Start_PathMarker),
        ["Start_VertexMarker"] = new RawList(Start_VertexMarker),
        ["End_DistToBorder"] = End_DistToBorder,
        ["End_PathMarker"] = new RawList(End_PathMarker),
        ["End_VertexMarker"] = new RawList(End_VertexMarker),
        ["MinDistToBorder"] = MinDistToBorder,
        ["MaxDistToBorder"] = MaxDistToBorder,
        ["MinPathLength"] = MinPathLength,
        ["MaxPathLength"] = MaxPathLength,
        ["PathMarker"] = PathMarker,
        ["StartVertexMarker"] = StartVertexMarker,
        ["EndVertexMarker"] = EndVertexMarker,
        ["CorridorMarker"] = CorridorMarker,
    };

    /// <summary>
    /// A vertex without a marker passes an empty list but not one that names markers.
    /// </summary>
    private static bool Admits(IReadOnlyList<string> markers, string? marker) => markers.Count == 0 || markers.Contains(marker);

    /// <summary>
    /// All the tests must hold: with distance 0 and the path markers [a], a vertex at distance 0
    /// marked b fails, and so does one marked a at distance 1.
    /// </summary>
    private bool Matches(CaveVertex v, int distToBorder, IReadOnlyList<string> pathMarkers, IReadOnlyList<string> vertexMarkers) =>
        IsAny(v) && (distToBorder < 0 || distToBorder == v.DistToBorder)
        && Admits(pathMarkers, v.PathMarker) && Admits(vertexMarkers, v.VertexMarker);
}
