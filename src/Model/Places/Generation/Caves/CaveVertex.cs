using System.Numerics;

namespace Murvel.Model.Places;

/// <summary>A chunk of a cave. One without an open edge is solid rock.</summary>
public sealed class CaveVertex(int x, int y, Vector3 worldPos, int distToBorder)
{
    /// <summary>The <see cref="VertexMarker"/> that makes a vertex an entrance.</summary>
    public const string EntranceMarker = "entr";

    public int X { get; } = x;

    public int Y { get; } = y;

    public (int X, int Y) Pos => (X, Y);

    public Vector3 WorldPos { get; } = worldPos;

    public int DistToBorder { get; } = distToBorder;

    public bool Border => DistToBorder < 1;

    /// <summary>Steps along corridors; -1 when no entrance can be reached.</summary>
    public int DistToEntr { get; internal set; } = -1;

    /// <summary>Steps along corridors; -1 when no crossing can be reached.</summary>
    public int DistToCross { get; internal set; } = -1;

    /// <summary>0 at an entrance, 1 to 3 at crossings and dead ends, -1 elsewhere.</summary>
    public int HardLevel { get; internal set; } = -1;

    public string? LandMark { get; internal set; }

    public bool Rails { get; internal set; }

    /// <summary>Of the first path that was dug through it.</summary>
    public string? PathMarker { get; internal set; }

    /// <summary>Its role in that path: start, corridor or end.</summary>
    public string? VertexMarker { get; internal set; }

    public List<CaveEdge> Edges { get; } = [];

    /// <summary>All neighbours on the grid.</summary>
    public IEnumerable<CaveVertex> Vertices => Edges.Select(OtherEnd);

    /// <summary>The neighbours that a corridor leads to.</summary>
    public IEnumerable<CaveVertex> AvailableVertices => Edges.Where(edge => edge.IsOpen).Select(OtherEnd);

    public bool IsDug => OpenEdges > 0;

    public bool DeadEnd => OpenEdges == 1;

    public bool Corridor => OpenEdges == 2;

    public bool Cross => OpenEdges > 2;

    private int OpenEdges => Edges.Count(edge => edge.IsOpen);

    private CaveVertex OtherEnd(CaveEdge edge) => edge.V1 == this ? edge.V2 : edge.V1;
}
