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

    [DescrKey("landmark_groups")]
    public List<CaveLandMarksGroup> LandMarksGroups { get; set; } = [];

    [DescrKey("CrossWallChance", Always = true)]
    public float CrossWallChance { get; set; }

    [DescrKey("DeadEndWallChance", Always = true)]
    public float DeadEndWallChance { get; set; }

    [DescrKey("CorridorWallChance", Always = true)]
    public float CorridorWallChance { get; set; }

    [DescrKey("OuterWallsColor", Always = true)]
    public int OuterWallsColor { get; set; }

    [DescrKey("InnerWallsColor", Always = true)]
    public int InnerWallsColor { get; set; }
}
