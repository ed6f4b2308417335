/*
 * Walks trees of RawNode and RawList step by step. Setting and deleting let JsonObjectGetByAddress
 * fetch the container above the last step, then treat objects and arrays differently; a key or
 * index missing on the way throws. JsonObjectCreatePath makes missing containers, so it has to run
 * before a set whose path may not exist yet. JsonObjectContainsAddr stands apart: it takes texts
 * only and answers a missing key or index with false.
 */
using System.Globalization;

namespace Murvel.Shared.Serialization;

/// <summary>
/// Reading, writing and deleting at an address: the steps from a root, a text being a key of an object and a number an
/// index of an array.
/// </summary>
public static partial class RawNodeExtension
{
    public const int JsonObjectListSetOptionOverride = 0;
    public const int JsonObjectListSetOptionPrepend = -1;
    public const int JsonObjectListSetOptionAppend = 1;

    /// <summary>Here a step into an array is written "name#index".</summary>
    public static bool JsonObjectContainsAddr(object? node, IReadOnlyList<string> addr)
    {
        foreach (var step in addr)
        {
            if (node is RawNode children)
            {
                if (!children.TryGetValue(step, out node))
                    return false;
            }
            else if (node is RawList elements)
            {
                // Takes what follows the first #, so items#2 gives 2. Without a # IndexOf returns
                // -1, and the whole step is read as the number.
                var index = step[(step.IndexOf('#') + 1)..];
                if (!int.TryParse(index, CultureInfo.InvariantCulture, out var id) || !IsIndex(elements, id))
                    return false;
                node = elements[id];
            }
        }

        return true;
    }

    /// <summary>Follows the first <paramref name="count"/> steps, or all of them when it is negative.</summary>
    public static object? JsonObjectGetByAddress(object? node, IReadOnlyList<object?> addr, int count = -1)
    {
        // In {"a":[{"b":1}]} the steps a, 0, b lead to 1, while a count of 2 stops at the object
        // that holds b.
        for (var i = 0; i < (count < 0 ? addr.Count : count); i++)
        {
            if (node is RawNode children)
                node = children.TryGetValue(RawValue.ToText(addr[i]), out var value) ? value : throw NoKey(addr, addr[i]);
            else if (node is RawList elements)
                node = elements[ExistingIndex(elements, addr, addr[i])];
        }

        return node;
    }

    /// <summary>
    /// The last step names the place to set, so the address needs at least one. keyRequired
    /// concerns objects only: an array index must exist either way, as this overload never
    /// lengthens an array.
    /// </summary>
    public static void JsonObjectSetByAddress(object? node, IReadOnlyList<object?> addr, object? value, bool keyRequired)
    {
        var parent = JsonObjectGetByAddress(node, addr, addr.Count - 1);
        if (parent is RawNode children)
            SetEntry(children, addr, value, keyRequired);
        else if (parent is RawList elements)
            elements[ExistingIndex(elements, addr, addr[^1])] = value;
    }

    /// <summary>Can also create the containers on the way, and add to an array instead of replacing its element.</summary>
    public static void JsonObjectSetByAddress(
        object? node, IReadOnlyList<object?> addr, object? value, bool keyRequired, bool createJsonPath, int listSetOption)
    {
        // Has to come first, since the lookup below throws at a missing step.
        if (createJsonPath)
            JsonObjectCreatePath(node, addr);

        var parent = JsonObjectGetByAddress(node, addr, addr.Count - 1);
        if (parent is RawNode children)
            SetEntry(children, addr, value, keyRequired);
        else if (parent is RawList elements)
            SetElement(elements, addr, value, keyRequired, listSetOption);
    }

    /// <summary>Adds the containers that are missing on the way to the last step.</summary>
    public static void JsonObjectCreatePath(object? node, IReadOnlyList<object?> addr)
    {
        for (var i = 0; i < addr.Count - 1; i++)
        {
            var step = addr[i];
            if (step is null)
                continue;

            // The next step decides the kind of container: a text needs an object, a number an
            // array. From an empty root the steps a, 0, b make an array under a and an object as
            // its element 0, but not b itself.
            var namesNext = addr[i + 1] is string;
            if (step is string key)
            {
                RawNode children = AsNode(node, key) ?? throw new InvalidCastException($"Expected an object at \"{key}\", found null");
                if (!children.TryGetValue(key, out node))
                    children[key] = node = NewContainer(namesNext);
            }
            else
            {
                RawList elements = AsArray(node, step);
                var index = RawValue.ToInt(step);
                // Fills the gap as well, with a separate container for each place: index 2 in an
                // empty array adds three. Elements already there are left alone.
                while (elements.Count <= index)
                    elements.Add(NewContainer(namesNext));
                node = elements[index];
            }
        }
    }

    /// <summary>
    /// Removes the last step's key, or the key or element that <paramref name="delValue"/> names below the last but one.
    /// </summary>
    public static void JsonObjectDelByAddress(object? node, IReadOnlyList<object?> addr, bool keyRequired, object? delValue = null)
    {
        var parent = JsonObjectGetByAddress(node, addr, addr.Count - 1);
        if (parent is RawNode children)
        {
            var key = delValue switch
            {
                null => RawValue.ToText(addr[^1]),
                string name => name,
                _ => throw new NotSupportedException($"A key to delete is a text, not {Describe(delValue)}"),
            };
            // A given delValue takes the place of the last step, and it is no error if the object
            // lacks it. keyRequired counts only for the last step's own key.
            if (!children.Remove(key) && keyRequired && delValue is null)
                throw NoKey(addr, key);
        }
        else if (parent is RawList elements)
        {
            if (delValue is null)
                throw new NotImplementedException("del mod supports only key:value objects");
            if (delValue is not (string or int))
                throw new NotImplementedException($"An element to delete is a text or an integer, not {Describe(delValue)}");
            // delValue is compared with the elements and is not an index: 5 turns [7,5] into [7].
            // Only the first equal element goes, an int 5 doesn't equal a long 5, and finding none
            // is no error.
            elements.Remove(delValue);
        }
    }

    private static void SetEntry(RawNode children, IReadOnlyList<object?> addr, object? value, bool keyRequired)
    {
        var key = RawValue.ToText(addr[^1]);
        if (keyRequired && !children.ContainsKey(key))
            throw NoKey(addr, key);
        children[key] = value;
    }

    private static void SetElement(RawList elements, IReadOnlyList<object?> addr, object? value, bool keyRequired, int listSetOption)
    {
        // Prepending and appending don't read the last step; only overriding takes it as an index.
        switch (listSetOption)
        {
            case JsonObjectListSetOptionPrepend:
                elements.Insert(0, value);
                break;
            case JsonObjectListSetOptionAppend:
                elements.Add(value);
                break;
            case JsonObjectListSetOptionOverride:
                var index = keyRequired ? ExistingIndex(elements, addr, addr[^1]) : RawValue.ToInt(addr[^1]);
                // Pads with nulls up to the index: setting place 3 of [1] gives
                // [1,null,null,value]. With keyRequired the index exists already and nothing is
                // added.
                while (elements.Count <= index)
                    elements.Add(null);
                elements[index] = value;
                break;
            default:
                throw new ArgumentException("invalid value", nameof(listSetOption));
        }
    }

    private static object NewContainer(bool isObject) => isObject ? new RawNode() : new RawList();

    private static int ExistingIndex(RawList elements, IReadOnlyList<object?> addr, object? step)
    {
        var index = RawValue.ToInt(step);
        return IsIndex(elements, index)
            ? index
            : throw new ArgumentException($"no index {index} in address [{AddressText(addr)}] for json object");
    }

    /// <summary>
    /// Only makes the exception; the callers throw it. The message shows the whole address, not
    /// just the part walked so far.
    /// </summary>
    private static ArgumentException NoKey(IReadOnlyList<object?> addr, object? key) =>
        new($"no key {RawValue.ToText(key)} in address [{AddressText(addr)}] for json object");

    private static string AddressText(IReadOnlyList<object?> addr) => string.Join(",", addr.Select(RawValue.ToText));
}
