/*
 * Answers a clan's creation with the owner as a member, the clan's data and the result.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class CreateClanResponse : ClanResponseBase
{
    [Key(1)] public ClanMemberData? Owner;
    [Key(2)] public ClanInfoData? ClanInfo;
    [Key(3)] public ClanCreationResult Result;
}
