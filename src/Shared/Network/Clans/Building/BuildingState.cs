using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

/// <summary>A building of the clan base, as the server has it.</summary>
[MessagePackObject]
public sealed class BuildingState : ClanResponseBase
{
    [Key(1)] public string? Index;
    [Key(2)] public string? Id;
    [Key(3)] public int X;
    [Key(4)] public int Y;
    [Key(5)] public byte RotationIndex;
    [Key(6)] public int BuildingRevision;
    [Key(7)] public bool WasDowngraded;
    [Key(8)] public IEnumerable<KeyValuePair<string, ModuleData>>? Modules;
    [Key(9)] public IEnumerable<KeyValuePair<string, DefenceSlotData>>? DefenceSlots;

    /// <summary>Delivered so far, by resource id.</summary>
    [Key(10)] public IEnumerable<KeyValuePair<string, int>>? Ingredients;
}
