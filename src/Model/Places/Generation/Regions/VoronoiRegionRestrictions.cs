using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The hard levels of the regions that a biome or a landmark may take, both included.</summary>
public sealed record VoronoiRegionRestrictions(int MinHardLevel = 0, int MaxHardLevel = 0)
{
    public VoronoiRegionRestrictions(RawNode node)
        : this(node.GetInt("min_hard_level"), node.GetInt("max_hard_level"))
    {
    }

    public static VoronoiRegionRestrictions? ReadFrom(RawNode owner) =>
        owner.GetNode("voronoi_restrictions", noFail: true) is { } node ? new VoronoiRegionRestrictions(node) : null;

    public void Save(RawNode node, string key) =>
        node[key] = new RawNode { ["min_hard_level"] = MinHardLevel, ["max_hard_level"] = MaxHardLevel };
}
