using MessagePack;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Network.Clans.Building;

/// <summary>A building of the clan base, as the server has it. The keys are those of messages, the order is that of files.</summary>
[MessagePackObject]
public sealed class BuildingState : ClanResponseBase
{
    [Key(1), JsonName("index")] public string? Index;
    [Key(2), JsonName("id")] public string? Id;
    [Key(3), JsonName("x")] public int X;
    [Key(4), JsonName("y")] public int Y;
    [Key(5), JsonName("rotation_index")] public byte RotationIndex;
    [Key(7), JsonName("was_downgraded")] public bool WasDowngraded;
    [Key(6), JsonName("revision")] public int BuildingRevision;

    /// <summary>Delivered so far, by resource id.</summary>
    [Key(10), JsonName("ingredients"), MessagePackFormatter(typeof(PairsFormatter<string, int>))]
    public Dictionary<string, int> Ingredients = [];

    [Key(8), JsonName("modules"), MessagePackFormatter(typeof(PairsFormatter<string, ModuleData>))]
    public Dictionary<string, ModuleData> Modules = [];

    [Key(9), JsonName("defence_slots"), MessagePackFormatter(typeof(PairsFormatter<string, DefenceSlotData>))]
    public Dictionary<string, DefenceSlotData> DefenceSlots = [];
}
