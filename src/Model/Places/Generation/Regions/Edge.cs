using System.Numerics;

namespace Murvel.Model.Places;

/// <summary>A side of a region: on the location's border it has one region, elsewhere two.</summary>
public sealed class Edge(Vertex from, Vertex to)
{
    public Vertex p0 { get; } = from;

    public Vertex p1 { get; } = to;

    public List<Vertex> vertices { get; } = [from, to];

    public List<Region> regions { get; } = [];

    public bool IsBorder => regions.Count == 1;

    public float Magnitude => Vector2.Distance(p0.p, p1.p);

    public Vector2 Center => (p0.p + p1.p) * 0.5f;

    /// <summary>A wall of rocks runs along it.</summary>
    public bool CenterRocks { get; internal set; }

    public Road? CrossedRoad { get; internal set; }

    /// <summary>1 for the side at which the player enters.</summary>
    public int Entrance { get; internal set; }

    /// <summary>The level of the river along it: 1 for the main river, more for tributaries, 0 for none.</summary>
    public int River { get; internal set; }

    /// <summary>The river's course from one end over a bend to the other.</summary>
    public IReadOnlyList<Vector2> RiverPoints { get; internal set; } = [];
}
