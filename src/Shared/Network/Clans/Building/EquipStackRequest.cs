using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class EquipStackRequest
{
    [Key(0)] public string? BuildingIndex;
    [Key(1)] public string? DefenceSlotId;
    [Key(2)] public string? InventoryCellId;
    [Key(3)] public InventoryStackData? Stack;

    /// <summary>The save in which the item is gone from the player.</summary>
    [Key(4)] public int CurrentUserSaveRevision;
}
