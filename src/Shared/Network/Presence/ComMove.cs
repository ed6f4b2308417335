/*
 * Carries position, rotation and speed together, with UidHash to tell whose movement it is.
 */
using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>A player moves.</summary>
[MessagePackObject]
public sealed class ComMove : BaseCommand
{
    [Key(0)] public V3? Position;
    [Key(1)] public float Rotation;
    [Key(2)] public int UidHash;
    [Key(3)] public float Speed;
}
