namespace Murvel.Model.Places;

/// <summary>What a generated item becomes. The numbers are those of the design data.</summary>
public enum ItemType
{
    Unknown = 0,
    Resource = 2,
    Loot = 3,
    Avatar = 4,
    Building = 7,
    EntranceSlot = 8,
    Decor = 9,
    PointOfInterest = 11,
    TerrainMod = 12,
    DragBox = 13,
}
