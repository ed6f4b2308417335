/*
 * Describes a character's looks as six numbers, keyed for messages and named for JSON;
 * CharacterData starts with an instance in which all are 0.
 */
using MessagePack;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class CustomizationData
{
    [Key(0), JsonName("gender")] public int Gender;
    [Key(1), JsonName("hair")] public int Hair;
    [Key(2), JsonName("face")] public int Face;
    [Key(3), JsonName("beard")] public int Beard;
    [Key(4), JsonName("skin_color")] public int SkinColor;
    [Key(5), JsonName("hair_color")] public int HairColor;
}
