/*
 * Pairs a defence slot's id with the character in it; Character is null when none is set.
 */
using MessagePack;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class DefenceSlotData
{
    [Key(0), JsonName("id")] public string? Id;
    [Key(1), JsonName("character")] public CharacterData? Character;
}
