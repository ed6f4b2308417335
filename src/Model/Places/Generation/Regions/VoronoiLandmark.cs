using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A place of note that takes a region of its own.</summary>
public sealed class VoronoiLandmark(RawNode descrNode, GenNodesDatabase genNodesDatabase)
{
    public string Comment { get; } = descrNode.GetString("Comment");

    public IReadOnlyList<RequirementResult> Requirements { get; } = RequirementResult.ReadList(descrNode);

    public IReadOnlyList<ConstPropertyResult>? ConstProperties { get; } = ConstPropertyResult.ReadList(descrNode);

    public float SpawnChance { get; } = descrNode.GetFloat("SpawnChance");

    public int Count { get; } = descrNode.GetInt("Count", 1);

    public VoronoiRegionRestrictions? VoronoiRestrictions { get; } = VoronoiRegionRestrictions.ReadFrom(descrNode);

    /// <summary>Of all landmarks with the same number above 0, only one is placed.</summary>
    public int VoronoiLandmarkExludeGroup { get; } = descrNode.GetInt("voronoi_landmark_exlude_group");

    /// <summary>The name of the biome node that its region gets; when empty, the region draws one like any other.</summary>
    public string VoronoiLandmarkBiom { get; } = descrNode.GetString("voronoi_landmark_biom");

    public GenNode LmNode { get; } = GenNode.Builder(descrNode.GetNode("Node"), genNodesDatabase);
}
