using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class CustomizationData
{
    [Key(0)] public int Gender;
    [Key(1)] public int Hair;
    [Key(2)] public int Face;
    [Key(3)] public int Beard;
    [Key(4)] public int SkinColor;
    [Key(5)] public int HairColor;
}
