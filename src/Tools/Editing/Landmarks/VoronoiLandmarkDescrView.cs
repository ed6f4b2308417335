using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>A place of note that takes a region of its own: the node below it.</summary>
public sealed class VoronoiLandmarkDescrView : LandmarkDescrView
{
    /// <summary>The levels of the regions that it takes; none for any.</summary>
    [DescrKey("voronoi_restrictions")]
    public VoronoiRegionRestrictions? VoronoiRestrictions { get; set; }

    /// <summary>Of all with the same number above 0, only one is placed.</summary>
    [DescrKey("voronoi_landmark_exlude_group", Always = true)]
    public int VoronoiLandmarkExludeGroup { get; set; }

    /// <summary>The biome that its region gets; without one the region draws it like any other.</summary>
    [DescrKey("voronoi_landmark_biom", Always = true)]
    public string VoronoiLandmarkBiom { get; set; } = "";

    public override void Load(RawNode node)
    {
        base.Load(node);
        LoadChild<BaseGenNodeDescrView>(node.GetNode("Node", noFail: true));
    }

    public override void Save(RawNode node)
    {
        base.Save(node);
        SaveChild<BaseGenNodeDescrView>(node, "Node");
    }
}
