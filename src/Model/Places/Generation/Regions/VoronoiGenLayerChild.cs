using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The role of a Voronoi layer's child. The numbers are those of the design data.</summary>
public enum VoronoiItemType
{
    None_DontUseIt,
    SpawnPoint,
    EventNpcSpawnPoint,
    Road,
    Rock_DontUseIt,
    Biom,
    Landmark_DontUseIt,
    MinorLandmark_DontUseIt,
    River_DontUseIt,
    RiverBridge_DontUseIt,
}

/// <summary>A spawn point, a piece of road or a biome.</summary>
[TypeKey<GenNodeComponent>("voronoi_ch")]
public sealed class VoronoiGenLayerChild(RawNode descrNode, GenNode node) : GenLayerChild(node)
{
    public VoronoiItemType VoronoiType { get; } = (VoronoiItemType)descrNode.GetInt("voronoi_type");

    public VoronoiRegionRestrictions? VoronoiRestrictions { get; } = VoronoiRegionRestrictions.ReadFrom(descrNode);
}
