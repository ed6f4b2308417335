/*
 * Carries the outcome of a withdrawal as one WithdrawJoinResult, under key 1.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class WithdrawJoinResponse : ClanResponseBase
{
    [Key(1)] public WithdrawJoinResult Result;
}
