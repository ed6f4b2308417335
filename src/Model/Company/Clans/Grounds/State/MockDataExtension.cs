/*
 * Converts keyed collections for the state records, which pass in how a single entry is read or
 * written. ReadMap and WriteMap are counterparts for JSON, and ToPairs serves the messages, which
 * hold maps as lists of pairs.
 */
using System.Numerics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>The maps of <see cref="MockBuilderData"/>, between their JSON, the records and the clan messages.</summary>
internal static class MockDataExtension
{
    /// <summary>
    /// Entries are fetched again by key, because read needs each value as a node.
    /// </summary>
    public static Dictionary<string, T> ReadMap<T>(this RawNode node, Func<RawNode, T> read) =>
        node.ToDictionary(entry => entry.Key, entry => read(node.GetNode(entry.Key)));

    public static RawNode WriteMap<T>(this Dictionary<string, T> map, Func<T, RawNode> write)
    {
        var node = new RawNode(map.Count);
        foreach (var (key, value) in map)
            node[key] = write(value);
        return node;
    }

    public static List<KeyValuePair<string, TData>> ToPairs<T, TData>(this Dictionary<string, T> map, Func<T, TData> convert) =>
        [.. map.Select(entry => KeyValuePair.Create(entry.Key, convert(entry.Value)))];

    public static Vector3 GetXyz(this RawNode node) => new(node.GetFloat("x"), node.GetFloat("y"), node.GetFloat("z"));

    /// <summary>
    /// Expects the parent node and looks up "stats" in it by itself.
    /// </summary>
    public static Dictionary<string, float> GetStats(this RawNode node)
    {
        var stats = node.GetNode("stats");
        return stats.ToDictionary(stat => stat.Key, stat => stats.GetFloat(stat.Key));
    }
}
