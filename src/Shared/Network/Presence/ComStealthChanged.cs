/*
 * Carries the stealth state itself in Active, next to the player's UidHash.
 */
using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>A player's stealth switched.</summary>
[MessagePackObject]
public sealed class ComStealthChanged : BaseCommand
{
    [Key(0)] public int UidHash;
    [Key(1)] public bool Active;
}
