using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>What a region layer makes of a node.</summary>
[TypeKey<GenNodeComponentDescrView>("voronoi_ch")]
public sealed class VoronoiGenLayerChildDescrView : GenLayerChildDescrView
{
    [DescrKey("voronoi_type", Always = true)]
    public VoronoiItemType VType { get; set; }

    /// <summary>The levels of the regions that it takes; none for any.</summary>
    [DescrKey("voronoi_restrictions")]
    public VoronoiRegionRestrictions? VRestrictions { get; set; }
}
