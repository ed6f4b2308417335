/*
 * Announces a member's new role; the member is found by id.
 */
using MessagePack;
using Murvel.Shared.Data;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class RoleChanged
{
    [Key(0)] public string? MemberUid;
    [Key(1)] public ClanRole Role;
}
