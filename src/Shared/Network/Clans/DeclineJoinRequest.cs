/*
 * Asks to turn down a candidate, named by the id of the join request.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class DeclineJoinRequest : ClanRequestBase
{
    [Key(0)] public string? RequestId;
}
