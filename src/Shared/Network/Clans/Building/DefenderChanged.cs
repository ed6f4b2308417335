/*
 * Reports the character of one defence slot, found by building index and then slot id.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class DefenderChanged : ClanResponseBase
{
    [Key(1)] public string? BuildingIndex;
    [Key(2)] public string? DefenceSlotId;
    [Key(3)] public CharacterData? Character;
}
