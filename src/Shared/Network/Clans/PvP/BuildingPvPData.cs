using MessagePack;
using Murvel.Shared.Network.Clans.Building;

namespace Murvel.Shared.Network.Clans.PvP;

[MessagePackObject]
public sealed class BuildingPvPData
{
    [Key(0)] public string? Index;
    [Key(1)] public string? Id;
    [Key(2)] public int X;
    [Key(3)] public int Y;
    [Key(4)] public bool IsDragboxStolen;
    [Key(5)] public byte RotationIndex;

    /// <summary>Module ids by slot.</summary>
    [Key(6)] public IEnumerable<KeyValuePair<string, string>>? Modules;

    /// <summary>By slot id.</summary>
    [Key(7)] public IEnumerable<KeyValuePair<string, DefenceSlotData>>? DefenceSlots;
}
