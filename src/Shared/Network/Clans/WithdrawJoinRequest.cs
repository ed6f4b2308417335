/*
 * Carries the id of the join request to withdraw, under key 0.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class WithdrawJoinRequest : ClanRequestBase
{
    [Key(0)] public string? RequestId;
}
