/*
 * Holds the settings of a layer that divides a location into regions, and keeps its landmarks
 * apart from them, in a LandmarkTableDescrView on a child object. That table has no node of its
 * own: Load and Save hand it the layer's node after the base method is done with it, so both views
 * read and write the same node and their keys must not clash.
 */
using System.ComponentModel.DataAnnotations;
using Murvel.Platform.Objects;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>Divides a location into regions, with roads, streams and walls between them.</summary>
[TypeKey<GenNodeComponentDescrView>("voronoi")]
public sealed class VoronoiGenLayerDescrView : GenLayerDescrView
{
    [DescrKey("min_sites", Always = true)]
    public int MinSites { get; set; }

    [DescrKey("max_sites", Always = true)]
    public int MaxSites { get; set; }

    /// <summary>Passes that even the regions out.</summary>
    [DescrKey("lloyd_relaxation", Always = true)]
    public int LloydRelaxation { get; set; } = 3;

    [DescrKey("lake_chance", Always = true)]
    [Range(0.0, 1.0)]
    public float LakeChance { get; set; }

    [DescrKey("max_river_size", Always = true)]
    public float MaxRiverSize { get; set; }

    [DescrKey("river_chances", Always = true)]
    public List<float> RiverChances { get; set; } = [];

    [DescrKey("center_rocks_chance", Always = true)]
    [Range(0.0, 1.0)]
    public float CenterRocksChance { get; set; }

    [DescrKey("border_rocks_chance", Always = true)]
    [Range(0.0, 1.0)]
    public float BorderRocksChance { get; set; }

    [DescrKey("MaxRockSize", Always = true)]
    public float MaxRockSize { get; set; }

    [DescrKey("CenterRocksPointsGroup", Always = true)]
    public string CenterRocksPointsGroup { get; set; } = "";

    [DescrKey("BorderRocks1PointsGroup", Always = true)]
    public string BorderRocks1PointsGroup { get; set; } = "";

    [DescrKey("BorderRocks2PointsGroup", Always = true)]
    public string BorderRocks2PointsGroup { get; set; } = "";

    [DescrKey("is_connect_dead_ends", Always = true)]
    public bool IsConnectDeadEnds { get; set; }

    [DescrKey("roads_chance", Always = true)]
    [Range(0.0, 1.0)]
    public float RoadsChance { get; set; }

    public override void Load(RawNode node)
    {
        base.Load(node);
        // The table is made even if the node holds no landmarks, and is added to its object before
        // it loads.
        var table = new LandmarkTableDescrView();
        new SceneObject(Stage, "LM_Table", Owner).Add(table);
        table.Load(node);
    }

    /// <summary>Without a table, as if that had been emptied.</summary>
    public override void Save(RawNode node)
    {
        base.Save(node);
        // Set before the table saves, so that the key is there even when the table was deleted;
        // the other way round, this would wipe what the table had written under it.
        node["LandMarksGroups"] = new RawList();
        ActiveChildren<LandmarkTableDescrView>().FirstOrDefault()?.Save(node);
    }
}
