/*
 * Answers EnterAssaultRequest with success, the assault's id and the matchmaking state, which can
 * tell why entry failed.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

[MessagePackObject]
public sealed class EnterAssaultResponse : ClanResponseBase
{
    [Key(1)] public bool Success;
    [Key(2)] public string? AssaultId;
    [Key(3)] public ClanPvPMatchmakingState PvPMatchmakingState;
}
