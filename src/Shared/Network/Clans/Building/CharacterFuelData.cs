using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class CharacterFuelData
{
    [Key(0)] public double LastTs;
    [Key(1)] public int Amount;
    [Key(2)] public string? StackId;
    [Key(3)] public double AssignTs;
}
