using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

/// <summary>A defender or an attacker.</summary>
[MessagePackObject]
public sealed class CharacterData
{
    [Key(0)] public string? MemberUid;
    [Key(1)] public string? Name;
    [Key(2)] public float X;
    [Key(3)] public float Y;
    [Key(4)] public float Z;

    /// <summary>Health it has lost.</summary>
    [Key(5)] public int Damage;

    [Key(6)] public bool IsKilled;

    /// <summary>Not in use any more; holds its place in the message.</summary>
    [Key(7)] public double Legacy1;

    [Key(8)] public CharacterFuelData? Fuel;
    [Key(9)] public CustomizationData? Customization;

    /// <summary>By equipment slot: "head", "chest", "boots" and "weapon".</summary>
    [Key(10)] public IEnumerable<KeyValuePair<string, InventoryStackData>>? Equip;

    [Key(11)] public IEnumerable<KeyValuePair<string, float>>? Stats;
}
