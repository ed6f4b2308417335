using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>How a player looks and what they carry in hand.</summary>
[MessagePackObject]
public sealed class SkinCharacter
{
    [Key(0)] public byte Gender;
    [Key(1)] public int SkinColor;
    [Key(2)] public int HairColor;
    [Key(3)] public List<string>? Bodyparts;
    [Key(4)] public string? Weapon;
    [Key(5)] public string? Satellite;
}
