using System.Numerics;

namespace Murvel.Model.Places;

/// <summary>A cell of the diagram.</summary>
public sealed class Region(Vector2 site)
{
    /// <summary>Counter-clockwise.</summary>
    public List<Edge> edges { get; } = [];

    /// <summary>Counter-clockwise.</summary>
    public List<Vertex> vertices { get; } = [];

    /// <summary>The neighbours.</summary>
    public List<Region> regions { get; } = [];

    /// <summary>The positions of <see cref="vertices"/>.</summary>
    public Vector2[] Polygon { get; internal set; } = [];

    /// <summary>The diagram's site.</summary>
    public Vector2 center { get; internal set; } = site;

    /// <summary>The mean of the corners.</summary>
    public Vector2 center2 { get; internal set; }

    /// <summary>The lower left corner of the rectangle around it.</summary>
    public Vector2 lb { get; internal set; }

    /// <summary>The upper right corner of the rectangle around it.</summary>
    public Vector2 rt { get; internal set; }

    /// <summary>In regions; 0 with a corner on the border.</summary>
    public int distToBorder { get; internal set; } = -1;

    /// <summary>In roads of the tree; -1 when none leads here.</summary>
    public int distToEntrance { get; internal set; }

    /// <summary>The difficulty from 0 to 3; -1 when no road of the tree leads here.</summary>
    public int hardLevel { get; set; }

    /// <summary>1 for a lake.</summary>
    public int lake { get; set; }

    public VoronoiGenLayerChild? Biom { get; internal set; }

    public VoronoiLandmark? Landmark { get; internal set; }

    public GenNode? LandmarkNode => Landmark?.LmNode;

    public List<Road> Roads { get; } = [];

    /// <summary>Where its roads meet.</summary>
    public Vector2 roadCenter { get; internal set; }

    /// <summary>Its freest spot, around which a landmark is placed.</summary>
    public Vector2 lmPosition { get; internal set; }

    /// <summary>The free distance around that spot, in cells.</summary>
    public float DistanceFieldInLmPosition { get; internal set; }

    public Edge? GetEdgeTo(Region other) => edges.Find(edge => edge.regions.Contains(other));

    /// <summary>No restrictions, like an inverted range, admit every region.</summary>
    public bool CheckRestrictions(VoronoiRegionRestrictions? restrictions) =>
        restrictions is not var (min, max) || max < min || (min <= hardLevel && hardLevel <= max);
}
