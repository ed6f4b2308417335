using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>A place in the world, in metres.</summary>
[MessagePackObject]
public sealed class V3
{
    [Key(0)] public float X;
    [Key(1)] public float Y;
    [Key(2)] public float Z;
}
