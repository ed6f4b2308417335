/*
 * Saves one defence slot of a clan building: which member the defender belongs to, how it looks,
 * what it wears and what condition it is in. Stats, equipment and looks are held in the record
 * itself, beside the member's uid.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>A member's defender, on guard in the clan base.</summary>
public sealed class DefenceSlotData
{
    [JsonName("member_uid")] public string? MemberUid;
    [JsonName("name")] public UnicodeStringData Name = new();

    /// <summary>Health it has lost.</summary>
    [JsonName("damage")] public int Damage;

    /// <summary>
    /// Stored apart from Damage, so death is a flag of its own and need not be worked out from lost
    /// health.
    /// </summary>
    [JsonName("is_dead")] public bool IsDead;
    [JsonName("position")] public Vector3Data Position;
    [JsonName("assign_ts")] public double AssignTs;
    [JsonName("stats")] public Dictionary<string, float> Stats = [];
    [JsonName("equip")] public List<InventoryData> Equip = [];
    [JsonName("customization")] public CustomizationData Customization = new();
    [JsonName("fuel")] public DefenceSlotFuelData Fuel = new();
}
