/*
 * Asks to remove a member by member id, not by user name.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class KickMemberRequest : ClanRequestBase
{
    [Key(0)] public string? MemberUid;
}
