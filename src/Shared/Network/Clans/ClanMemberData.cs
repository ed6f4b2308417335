/*
 * Extends ClanPersonData with what concerns clan membership; keys go on from 3 because the base
 * class uses 0 to 2, and a clash would break serialization.
 */
using MessagePack;
using Murvel.Shared.Data;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class ClanMemberData : ClanPersonData
{
    [Key(3)] public string? MemberUid;
    [Key(4)] public string? PersonalMessage;
    [Key(5)] public string? LocationID;

    /// <summary>Contribution of the current week.</summary>
    [Key(6)] public int Commitment;

    [Key(7)] public double JoinTs;
    [Key(8)] public ClanRole Role;
    [Key(9)] public bool IsOnline;
    /// <summary>
    /// Kept apart from Commitment, which counts the current week.
    /// </summary>
    [Key(10)] public int CommitmentForLastWeek;
    [Key(11)] public string? PublicUid;
}
