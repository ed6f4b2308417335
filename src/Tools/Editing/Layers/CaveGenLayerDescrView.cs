/*
 * Holds the settings of a cave layer and adds no code: GenLayerDescrView does the loading, saving
 * and ordering of keys, and finds the class of the children's settings by appending _ch to the
 * type key, so that cave gives cave_ch.
 */
using System.ComponentModel.DataAnnotations;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>Digs a cave.</summary>
[TypeKey<GenNodeComponentDescrView>("cave")]
public sealed class CaveGenLayerDescrView : GenLayerDescrView
{
    [DescrKey("CreatePathArgses")]
    public List<CaveCreatePathArgs> CreatePathArgses { get; set; } = [];

    [DescrKey("Rails", Always = true)]
    public bool Rails { get; set; }

    /// <summary>
    /// The key differs from the LandMarksGroups that a voronoi layer saves, though the properties
    /// look alike.
    /// </summary>
    [DescrKey("landmark_groups")]
    public List<CaveLandMarksGroup> LandMarksGroups { get; set; } = [];

    [DescrKey("CrossWallChance", Always = true)]
    [Range(0.0, 1.0)]
    public float CrossWallChance { get; set; }

    [DescrKey("DeadEndWallChance", Always = true)]
    [Range(0.0, 1.0)]
    public float DeadEndWallChance { get; set; }

    [DescrKey("CorridorWallChance", Always = true)]
    [Range(0.0, 1.0)]
    public float CorridorWallChance { get; set; }

    [DescrKey("OuterWallsColor", Always = true)]
    [Range(0, 2)]
    public int OuterWallsColor { get; set; }

    [DescrKey("InnerWallsColor", Always = true)]
    [Range(0, 2)]
    public int InnerWallsColor { get; set; }
}
