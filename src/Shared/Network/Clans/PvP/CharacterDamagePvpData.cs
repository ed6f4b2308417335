/*
 * Tells the damage a character took in an assault and whether it died; AssaultRecordPvPData lists
 * it by member id.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

[MessagePackObject]
public sealed class CharacterDamagePvpData
{
    [Key(0)] public int Damage;
    [Key(1)] public bool IsKilled;
}
