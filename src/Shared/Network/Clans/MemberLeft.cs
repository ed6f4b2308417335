/*
 * Announces that a member is gone, with the id and the reason.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class MemberLeft
{
    /// <summary>
    /// Matches the MemberUid of ClanMemberData.
    /// </summary>
    [Key(0)] public string? MemberUid;
    [Key(1)] public MemberLeaveReason Reason;
}
