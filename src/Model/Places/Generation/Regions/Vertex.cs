using System.Numerics;

namespace Murvel.Model.Places;

/// <summary>A corner of the diagram.</summary>
public sealed class Vertex(Vector2 position)
{
    public const int MaxRiverLevel = 9;
    public const float FarFromRivers = 9999;

    public Vector2 p { get; internal set; } = position;

    public List<Region> regions { get; } = [];

    public List<Edge> edges { get; } = [];

    /// <summary>The other ends of <see cref="edges"/>, in the same order.</summary>
    public List<Vertex> vertices { get; } = [];

    /// <summary>In sides; 0 on the border.</summary>
    public int distToBorder { get; internal set; } = -1;

    /// <summary>By river level, which begins with 1: metres to the nearest corner of that river.</summary>
    public float[] DistToRivers { get; } = [.. Enumerable.Repeat(FarFromRivers, MaxRiverLevel + 1)];

    public bool AnyLake => regions.Exists(region => region.lake > 0);

    public bool AnyRiver => edges.Exists(edge => edge.River > 0);

    public bool AnyCenterRocks => edges.Exists(edge => edge.CenterRocks);

    /// <summary>To the nearest river of a level up to <paramref name="r"/>.</summary>
    public float MinDistToRiver(int r) => r < 1 ? FarFromRivers : Math.Min(DistToRivers[r], MinDistToRiver(r - 1));

    public Edge GetEdgeTo(Vertex neighbour) => edges[vertices.IndexOf(neighbour)];
}
