/*
 * Asks to join a clan by id; JoinClanResponse returns the request's id and end time.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class JoinClanRequest : ClanRequestBase
{
    [Key(0)] public string? ClanId;
}
