using MessagePack;

namespace Murvel.Shared.Network;

/// <summary>A versioned map; its values travel as an array of pairs, never as a MessagePack map.</summary>
[MessagePackObject]
public sealed class DictDto
{
    [Key(0)] public long Version;
    [Key(1)] public IEnumerable<KeyValuePair<string, int>>? Values;
}
