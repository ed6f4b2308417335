/*
 * Stores the outcome of a finished assault: the clan, the damage per member and the resources
 * taken. ClanPvPData files it by assault id.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class AssaultRecordData
{
    [JsonName("id")] public string? Id;
    [JsonName("assault_end_ts")] public double AssaultEndTs;
    /// <summary>
    /// May be null, so check it before showing the clan.
    /// </summary>
    [JsonName("clan_info")] public ClanInfoData? ClanInfo;

    /// <summary>By member id.</summary>
    [JsonName("character_damage")] public Dictionary<string, CharacterDamageData> CharacterDamage = [];

    [JsonName("stolen_resources")] public Dictionary<string, int> StolenResources = [];
}
