using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class DefenceSlotData
{
    [Key(0)] public string? Id;
    [Key(1)] public CharacterData? Character;
}
