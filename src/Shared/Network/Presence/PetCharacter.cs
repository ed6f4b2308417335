using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>The pet that walks with a player.</summary>
[MessagePackObject]
public sealed class PetCharacter
{
    [Key(0)] public string? AvatarId;
    [Key(2)] public bool IsWounded;
    [Key(3)] public string? Name;
}
