using MessagePack;

namespace Murvel.Shared.Network;

/// <summary>A record to try a message codec with.</summary>
[MessagePackObject]
public class MyTestObject
{
    [Key(0)] public string? Name;
    [Key(1)] public string? LocationId;
}
