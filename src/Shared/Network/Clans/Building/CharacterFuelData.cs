/*
 * Holds a defender's or attacker's fuel stack, its amount and two timestamps; CharacterData
 * creates an empty one by default.
 */
using MessagePack;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class CharacterFuelData
{
    [Key(0), JsonName("last_ts")] public double LastTs;
    [Key(1), JsonName("amount")] public int Amount;
    [Key(2), JsonName("stack_id")] public string? StackId;
    [Key(3), JsonName("assign_ts")] public double AssignTs;
}
