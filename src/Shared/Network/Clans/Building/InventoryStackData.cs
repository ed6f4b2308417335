using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class InventoryStackData
{
    [Key(0)] public string? Id;
    [Key(1)] public double Durability;
    [Key(2)] public IEnumerable<KeyValuePair<string, float>>? Stats;
    [Key(3)] public List<InventoryStackData>? Augmentations;
    [Key(4)] public int InstanceId;
}
