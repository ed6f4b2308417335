/*
 * Holds a player's name, level and VIP flag; ClanMemberData inherits these keys, so a new one here
 * must not collide with its 3 to 11.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public class ClanPersonData
{
    [Key(0)] public string? UserName;
    [Key(1)] public int Level;
    [Key(2)] public bool IsVip;
}
