/*
 * Tells that one member is done with the assault of this id.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

[MessagePackObject]
public sealed class FinishAssaultByMemberRequest : ClanRequestBase
{
    [Key(0)] public string? AssaultId;
}
