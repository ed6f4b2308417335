/*
 * Describes an item with its durability, stats and augmentations, which are stacks of the same
 * type, so the data can nest to any depth.
 */
using MessagePack;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class InventoryStackData
{
    [Key(0), JsonName("id")] public string? Id;
    [Key(1), JsonName("durability")] public double Durability;
    [Key(2), JsonName("stats"), MessagePackFormatter(typeof(PairsFormatter<string, float>))]
    public Dictionary<string, float> Stats = [];
    [Key(3), JsonName("augmentations")] public List<InventoryStackData>? Augmentations;
    /// <summary>
    /// Has a message key but no JSON name, unlike the fields above.
    /// </summary>
    [Key(4)] public int InstanceId;
}
