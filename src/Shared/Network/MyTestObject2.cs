using MessagePack;

namespace Murvel.Shared.Network;

/// <summary>A derived record to try a message codec with: the base's keys come first.</summary>
[MessagePackObject]
public sealed class MyTestObject2 : MyTestObject
{
    [Key(2)] public string? Surname;
}
