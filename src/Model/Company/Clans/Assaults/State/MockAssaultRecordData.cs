/*
 * Keeps the outcome of one assault: when it ended, against which clan, what each attacker suffered
 * and what was stolen. It is read from JSON by the constructor, written back by ToJson under the
 * same keys, and turned by ToData into the network type, with the nested objects converting
 * themselves.
 */
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>How an assault ended.</summary>
public sealed class MockAssaultRecordData
{
    public MockAssaultRecordData()
    {
    }

    public MockAssaultRecordData(RawNode json)
    {
        Id = json.GetString("id");
        AssaultEndTs = json.GetDouble("assault_end_ts");
        ClanInfo = new MockClanInfoData(json.GetNode("clan_info"));
        CharacterDamage = json.GetNode("character_damage").ReadMap(damage => new MockCharacterDamagePvpData(damage));
        var stolen = json.GetNode("stolen_resources");
        // The keys are not fixed, so each entry's key is used again to read its value as an int.
        StolenResources = stolen.ToDictionary(entry => entry.Key, entry => stolen.GetInt(entry.Key));
    }

    public string? Id { get; set; }

    public double AssaultEndTs { get; set; }

    public MockClanInfoData? ClanInfo { get; set; }

    /// <summary>By the attacker's member uid.</summary>
    public Dictionary<string, MockCharacterDamagePvpData> CharacterDamage { get; } = [];

    /// <summary>Gold, under the index of the headquarters.</summary>
    public Dictionary<string, int> StolenResources { get; } = [];

    public RawNode ToJson() => new()
    {
        ["id"] = Id,
        ["assault_end_ts"] = AssaultEndTs,
        ["clan_info"] = ClanInfo?.ToJson(),
        ["character_damage"] = CharacterDamage.WriteMap(damage => damage.ToJson()),
        ["stolen_resources"] = StolenResources.ToDictionary(),
    };

    /// <summary>
    /// StolenResources is handed over as it is, without the copy that ToJson makes, while the
    /// damage entries are converted one by one.
    /// </summary>
    public AssaultRecordPvPData ToData() => new()
    {
        Id = Id,
        AssaultEndTs = AssaultEndTs,
        ClanInfo = ClanInfo?.ToData(),
        CharacterDamage = CharacterDamage.ToPairs(damage => damage.ToData()),
        StolenResources = StolenResources,
    };
}
