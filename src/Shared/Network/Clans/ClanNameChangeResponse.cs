/*
 * Answers a name change with its result, next to the base's ResponseCode.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class ClanNameChangeResponse : ClanResponseBase
{
    [Key(1)] public ClanNameChangeResult Result;
}
