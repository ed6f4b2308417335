namespace Murvel.Model.Places;

public enum RoadType
{
    /// <summary>Part of the tree of roads, which is built and along which the hard levels rise.</summary>
    Tree = 0,

    /// <summary>A way that is only kept clear of rocks.</summary>
    Link = 1,
}

/// <summary>A way between two neighbouring regions.</summary>
public sealed class Road(IReadOnlyList<Region> regions, Edge crossedEdge, RoadType type)
{
    public IReadOnlyList<Region> Regions { get; } = regions;

    public Edge CrossedEdge { get; } = crossedEdge;

    public RoadType Type { get; } = type;
}
