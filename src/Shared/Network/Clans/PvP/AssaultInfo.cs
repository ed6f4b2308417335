/*
 * Holds an assault's gold reward and progress. AssaultPvPData nests it and also has its own start
 * time, revenge flag and attack flags, so code that changes one set must mind the other.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

[MessagePackObject]
public sealed class AssaultInfo
{
    [Key(0)] public int GrantedGoldReward;
    [Key(1)] public int MaxGoldReward;
    [Key(2)] public bool IsAttackInProgress;
    [Key(3)] public bool IsMyAttackInProgress;

    /// <summary>Ids of the members who fight now.</summary>
    [Key(4)] public IEnumerable<string>? ActiveAttackers;

    /// <summary>
    /// The start, as a timestamp; AssaultRecordPvPData holds the end.
    /// </summary>
    [Key(5)] public double AssaultStartTs;
    [Key(6)] public bool IsRevenge;
}
