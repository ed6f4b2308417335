/*
 * Saves one module of a clan building: its id, collected items, active bonus and downgrade mark.
 * DataFactory makes the same empty record whatever type it is given.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class BuildingModuleData
{
    [JsonName("id")] public string? Id;
    [JsonName("collection")] public CollectionData Collection = new();
    [JsonName("active_bonus")] public BuildingActiveBonusData ActiveBonus = new();
    [JsonName("was_downgraded")] public bool WasDowngraded;
}
