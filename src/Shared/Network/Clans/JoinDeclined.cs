/*
 * Tells that a join request was turned down, naming it by its id.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class JoinDeclined
{
    [Key(0)] public string? RequestId;
}
