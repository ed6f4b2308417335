/*
 * Names only the attacker; no target, weapon or damage is carried.
 */
using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>A player attacks.</summary>
[MessagePackObject]
public sealed class ComWeaponAttack : BaseCommand
{
    [Key(0)] public int UidHash;
}
