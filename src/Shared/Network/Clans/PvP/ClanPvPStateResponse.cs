/*
 * Wraps ClanPvPInfoData for an answer, adding the response code of its base.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

[MessagePackObject]
public sealed class ClanPvPStateResponse : ClanResponseBase
{
    [Key(1)] public ClanPvPInfoData? State;
}
