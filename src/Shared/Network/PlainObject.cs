/*
 * Carries one nullable string and one integer as MessagePack fields 0 and 1.
 */
using MessagePack;

namespace Murvel.Shared.Network;

[MessagePackObject]
public sealed class PlainObject
{
    [Key(0)] public string? Value;
    [Key(1)] public int IntValue;
}
