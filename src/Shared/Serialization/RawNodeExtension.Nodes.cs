using System.Collections;

namespace Murvel.Shared.Serialization;

/// <summary>Steps from an object to the objects and arrays inside it.</summary>
public static partial class RawNodeExtension
{
    private const int KeysInError = 20;

    /// <summary>The object under the key; null when null is stored there or, with <paramref name="noFail"/>, nothing.</summary>
    public static RawNode? GetNode(this RawNode node, string key, bool noFail) =>
        node.TryGetValue(key, out var value) ? AsNode(value, key) : noFail ? null : throw FormatError(node, key);

    public static RawList GetArray(this RawNode node, string key) =>
        node.TryGetValue(key, out var value) ? AsArray(value, key) : throw FormatError(node, key);

    /// <summary>The objects among the values, in order.</summary>
    public static IEnumerable<RawNode> GetNodes(this RawNode node) => node.Values.OfType<RawNode>();

    /// <summary>Tells whether the key is there; null may be stored under it.</summary>
    public static bool TryGetNode(this RawNode node, string key, out RawNode? child)
    {
        var found = node.TryGetValue(key, out var value);
        child = AsNode(value, key);
        return found;
    }

    /// <summary>The entry's value when it is an object.</summary>
    public static RawNode? GetNode(string key, object? value) => value as RawNode;

    /// <summary>An error, not raised, that names what the object has instead of the key.</summary>
    public static KeyNotFoundException FormatError(RawNode node, string key) =>
        new($"Not found Key: {key}, but has other keys: {string.Join(", ", node.Keys.Take(KeysInError))}");

    /// <summary>
    /// Visits the objects below (and with) a value, outermost first. An object for which the callback answers true is not
    /// entered. Elements of arrays have no key.
    /// </summary>
    public static void ForEachJsonConditional(object? node, string? key, Func<string?, RawNode, bool> onObject)
    {
        if (node is RawNode children)
        {
            if (onObject(key, children))
                return;
            for (var i = 0; i < children.Count; i++)
            {
                var (name, value) = children.GetAt(i);
                ForEachJsonConditional(value, name, onObject);
            }
        }
        else if (node is RawList elements)
        {
            foreach (var element in elements)
                ForEachJsonConditional(element, null, onObject);
        }
    }

    private static RawNode? AsNode(object? value, object context) => value switch
    {
        null => null,
        RawNode node => node,
        _ => throw new InvalidCastException($"Expected an object at \"{context}\", found {Describe(value)}"),
    };

    /// <summary>A value as an error message names it.</summary>
    public static string Describe(object? value) => value switch
    {
        null => "null",
        string text => $"\"{text}\"",
        RawNode => "an object",
        IEnumerable => "an array",
        _ => RawValue.ToText(value),
    };

    // The results below are null only where the data itself stores a null, which design data never does: callers
    // are not made to test for it.
#nullable disable annotations

    /// <summary>The object under the key, which must be there.</summary>
    public static RawNode GetNode(this RawNode node, string key) => node.GetNode(key, noFail: false);

    /// <summary>The object under the key; a missing key gives a new empty one, which is not put into the tree.</summary>
    public static RawNode TryGetNode(this RawNode node, string key) =>
        node.TryGetValue(key, out var value) ? AsNode(value, key) : [];

    /// <summary>Follows the keys; a missing step gives a new empty object for the rest of the way.</summary>
    public static RawNode TryGetPath(this RawNode node, params ReadOnlySpan<string> path)
    {
        foreach (var key in path)
            node = node?.TryGetNode(key);
        return node;
    }

    /// <summary>Follows the keys, which must all be there.</summary>
    public static RawNode ExpandNodes(this RawNode node, params ReadOnlySpan<string> keys)
    {
        foreach (var key in keys)
            node = node?.GetNode(key);
        return node;
    }

    public static RawNode GetNode(this RawList array, int id) => AsNode(array[id], id);

    public static RawNode TryGetNode(this RawList array, int id) => IsIndex(array, id) ? AsNode(array[id], id) : [];
}
