/*
 * Wraps the bits of the revealed map; NavigationMapData keeps one per location.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class NavigationMapFogOfWarData
{
    [JsonName("revealed_map")] public BitArrayData RevealedMap = new();
}
