/*
 * Announces a new member with full member data, so no second request is needed for it.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class MemberJoined
{
    [Key(0)] public ClanMemberData? Member;
}
