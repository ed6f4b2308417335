/*
 * Tells that a join request was taken back, naming it by its id.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class JoinWithdrawn
{
    [Key(0)] public string? RequestId;
}
