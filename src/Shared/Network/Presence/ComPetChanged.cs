/*
 * Pairs a player's UidHash with a pet, which may also be null.
 */
using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>A player's pet changed.</summary>
[MessagePackObject]
public sealed class ComPetChanged : BaseCommand
{
    [Key(0)] public int UidHash;
    [Key(1)] public PetCharacter? Pet;
}
