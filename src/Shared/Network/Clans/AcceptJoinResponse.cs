/*
 * Answers a join approval with its result and a nullable member; keys start at 1 because
 * ClanResponseBase holds 0.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class AcceptJoinResponse : ClanResponseBase
{
    [Key(1)] public AcceptJoinResult Result;
    [Key(2)] public ClanMemberData? Member;
}
