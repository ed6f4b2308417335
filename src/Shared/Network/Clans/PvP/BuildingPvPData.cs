/*
 * Describes a building of a base under attack, in a smaller form than BuildingState: modules are
 * bare ids, and there are no ingredients or revision. LocationPvPData holds these by building
 * index.
 */
using MessagePack;
using Murvel.Shared.Serialization;
using Murvel.Shared.Network.Clans.Building;

namespace Murvel.Shared.Network.Clans.PvP;

[MessagePackObject]
public sealed class BuildingPvPData
{
    [Key(0), JsonName("index")] public string? Index;
    [Key(1), JsonName("id")] public string? Id;
    [Key(2), JsonName("x")] public int X;
    [Key(3), JsonName("y")] public int Y;
    /// <summary>
    /// Has no counterpart in BuildingState, whose keys also differ, so the two types cannot be read
    /// as each other.
    /// </summary>
    [Key(4), JsonName("is_dragbox_stolen")] public bool IsDragboxStolen;
    [Key(5), JsonName("rotation_index")] public byte RotationIndex;

    /// <summary>Module ids by slot.</summary>
    [Key(6), JsonName("modules"), MessagePackFormatter(typeof(PairsFormatter<string, string>))]
    public Dictionary<string, string> Modules = [];

    /// <summary>By slot id.</summary>
    [Key(7), JsonName("defence_slots"), MessagePackFormatter(typeof(PairsFormatter<string, DefenceSlotData>))]
    public Dictionary<string, DefenceSlotData> DefenceSlots = [];
}
