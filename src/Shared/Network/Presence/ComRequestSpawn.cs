/*
 * Has the first three fields of ComAnswerSpawn in another order, so their bodies aren't
 * interchangeable.
 */
using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>Places the logged-in player.</summary>
[MessagePackObject]
public sealed class ComRequestSpawn : BaseCommand
{
    [Key(0)] public V3? Position;
    [Key(1)] public float Rotation;
    [Key(2)] public int UidHash;
}
