/*
 * Asks to enter an assault that already has an id.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

[MessagePackObject]
public sealed class EnterAssaultRequest : ClanRequestBase
{
    [Key(0)] public string? AssaultId;
}
