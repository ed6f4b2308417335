using MessagePack;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Network.Clans.Building;

/// <summary>A defender or an attacker.</summary>
[MessagePackObject]
public sealed class CharacterData
{
    [Key(0), JsonName("member_uid")] public string? MemberUid;
    [Key(1), JsonName("name")] public string? Name;
    [Key(2), JsonName("x")] public float X;
    [Key(3), JsonName("y")] public float Y;
    [Key(4), JsonName("z")] public float Z;

    /// <summary>Health it has lost.</summary>
    [Key(5), JsonName("damage")] public int Damage;

    [Key(6), JsonName("is_dead")] public bool IsKilled;

    /// <summary>Not in use any more; holds its place in the message.</summary>
    [Key(7)] public double Legacy1;

    [Key(8), JsonName("fuel")] public CharacterFuelData Fuel = new();
    [Key(9), JsonName("customization")] public CustomizationData Customization = new();

    /// <summary>By equipment slot: "head", "chest", "boots" and "weapon".</summary>
    [Key(10), JsonName("equip"), MessagePackFormatter(typeof(PairsFormatter<string, InventoryStackData>))]
    public Dictionary<string, InventoryStackData> Equip = [];

    [Key(11), JsonName("stats"), MessagePackFormatter(typeof(PairsFormatter<string, float>))]
    public Dictionary<string, float> Stats = [];
}
