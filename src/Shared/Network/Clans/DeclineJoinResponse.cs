/*
 * Answers DeclineJoinRequest with its result, next to the base's ResponseCode.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class DeclineJoinResponse : ClanResponseBase
{
    [Key(1)] public DeclineJoinResult Result;
}
