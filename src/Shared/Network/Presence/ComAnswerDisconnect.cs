/*
 * Travels under code 12 and names the player by hash alone.
 */
using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>A player left.</summary>
[MessagePackObject]
public sealed class ComAnswerDisconnect : BaseCommand
{
    [Key(0)] public int UidHash;
}
