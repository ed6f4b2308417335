/*
 * Keeps one dictionary per value type, so the same name can stand in several of them without
 * clashing.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Variables of a behaviour scenario.</summary>
public sealed class SessionStateData
{
    [JsonName("bool")] public Dictionary<string, bool> Bool = [];
    [JsonName("int")] public Dictionary<string, int> Int = [];
    [JsonName("string")] public Dictionary<string, string> String = [];
    [JsonName("double")] public Dictionary<string, double> Double = [];
}
