using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

/// <summary>How an assault ended.</summary>
[MessagePackObject]
public sealed class AssaultRecordPvPData
{
    [Key(0)] public string? Id;
    [Key(1)] public double AssaultEndTs;
    [Key(2)] public ClanInfoData? ClanInfo;

    /// <summary>By member id.</summary>
    [Key(3)] public IEnumerable<KeyValuePair<string, CharacterDamagePvpData>>? CharacterDamage;

    /// <summary>By resource id.</summary>
    [Key(4)] public IEnumerable<KeyValuePair<string, int>>? StolenResources;
}
