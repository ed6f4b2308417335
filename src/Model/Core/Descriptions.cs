using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>
/// A table of the design data, in the order of its node. Asked for a missing id, it gives its fallback record and says so in
/// the log; without one it fails.
/// </summary>
public sealed class Descriptions<T> : OrderedDictionary<string, T>, IDesignTable
{
    public const string Fallback = "__fallback";

    /// <summary>For messages: the top-level name of the design data, if it has one.</summary>
    public string CollectionName { get; init; } = "unknown";

    IEnumerable<string> IDesignTable.Ids => Keys;

    /// <summary>The check that the table is built for, if any.</summary>
    internal DesignAudit? Audit { get; init; }

    public new T this[string? key]
    {
        get
        {
            if (key is not null && TryGetValue(key, out var value))
                return value;
            Audit?.FailLookup(this, key);
            if (!TryGetValue(Fallback, out var fallback))
                throw new DescriptionException(CollectionName, key);

            GameLog.Error($"used '{Fallback}' instead {key} in {CollectionName}");
            return fallback;
        }
        set => base[key!] = value;
    }

    /// <summary>The record whose id the node holds under the key; none if the node lacks the key.</summary>
    public T? GetByKeyIfContains(RawNode node, string key) => node.ContainsKey(key) ? this[node.GetString(key)] : default;

    /// <summary>The record whose id the node holds under the key; none if the id is missing or empty.</summary>
    public T? GetOptional(RawNode node, string key) => node.GetString(key) is { Length: > 0 } id ? this[id] : default;

    /// <summary>The records whose ids the node lists under the key.</summary>
    public List<T> GetAll(RawNode node, string key) => node.GetStringList(key).ConvertAll(id => this[id]);

    /// <summary>The record as a more specific one.</summary>
    public T2 Get<T2>(string key)
        where T2 : class, T =>
        (T2)this[key]!;

    object? IDesignTable.Find(string id) => TryGetValue(id, out var record) ? record : null;
}
