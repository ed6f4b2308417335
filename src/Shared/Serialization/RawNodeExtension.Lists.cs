/*
 * Reads typed values out of the objects and arrays of a tree. ConvertList runs a conversion over
 * an array's elements and answers a missing key with an empty list; where the key holds null or
 * anything but an array, AsArray throws. ConvertDictionary calls a getter for each key of a child
 * object. GetArray and, where the key holds an array, GetObjectList return the tree's own array,
 * so changes to it change the tree.
 */
namespace Murvel.Shared.Serialization;

/// <summary>Typed lists and dictionaries out of parsed trees: always new ones, never the tree's own.</summary>
public static partial class RawNodeExtension
{
    public static List<int> GetIntList(this RawNode node, string key) => ConvertList(node, key, RawValue.ToInt);

    public static List<long> GetLongList(this RawNode node, string key) => ConvertList(node, key, RawValue.ToLong);

    public static List<byte> GetByteList(this RawNode node, string key) => ConvertList(node, key, RawValue.ToByte);

    public static List<bool> GetBoolList(this RawNode node, string key) => ConvertList(node, key, RawValue.ToBool);

    public static List<string> GetStringList(this RawNode node, string key) => ConvertList(node, key, RawValue.ToText);

    /// <summary>
    /// Can't go through ConvertList, because the value may be a float[], which AsArray rejects;
    /// ToFloats takes both forms.
    /// </summary>
    public static List<float> GetFloatList(this RawNode node, string key) =>
        node.TryGetValue(key, out var value) ? ToFloats(value, key) : [];

    public static List<double> GetDoubleList(this RawNode node, string key) => ConvertList(node, key, element =>
    {
        // Each element passes this check, with the key as context, before it is converted; the int
        // and long lists convert directly.
        ExpectedNumber(element, key);
        return RawValue.ToDouble(element);
    });

    /// <summary>The objects of an array; an element that is null stays null.</summary>
    public static List<RawNode> GetNodeList(this RawNode node, string key) => ConvertList(node, key, element => (RawNode)element!);

    /// <summary>The stored array itself, or a new empty one when there is none.</summary>
    public static RawList GetObjectList(this RawNode node, string key) =>
        node.TryGetValue(key, out var value) && value is RawList list ? list : [];

    public static Dictionary<string, string> GetStringDictionary(this RawNode node, string key) =>
        ConvertDictionary(node, key, (child, name) => child.GetString(name));

    public static Dictionary<string, int> GetIntDictionary(this RawNode node, string key) =>
        ConvertDictionary(node, key, (child, name) => child.GetInt(name));

    public static Dictionary<string, long> GetLongDictionary(this RawNode node, string key) =>
        ConvertDictionary(node, key, (child, name) => child.GetLong(name));

    public static Dictionary<string, bool> GetBoolDictionary(this RawNode node, string key) =>
        ConvertDictionary(node, key, (child, name) => child.GetBool(name));

    public static Dictionary<string, float> GetFloatDictionary(this RawNode node, string key) =>
        ConvertDictionary(node, key, (child, name) => child.GetFloat(name));

    public static Dictionary<string, double> GetDoubleDictionary(this RawNode node, string key) =>
        ConvertDictionary(node, key, (child, name) => child.GetDouble(name));

    /// <summary>
    /// An index outside the array throws here, while GetInt and GetString return their default.
    /// </summary>
    public static RawList GetArray(this RawList array, int id) => AsArray(array[id], id);

    /// <summary>
    /// The default is only for an index outside the array; an element that is null goes to
    /// RawValue.ToInt.
    /// </summary>
    public static int GetInt(this RawList array, int id, int defaultValue = 0) =>
        IsIndex(array, id) ? RawValue.ToInt(array[id]) : defaultValue;

    public static string GetString(this RawList array, int id, string defaultValue = "") =>
        IsIndex(array, id) ? RawValue.ToText(array[id]) : defaultValue;

    /// <summary>
    /// An index past the end gives an empty list, but an element that is there must be an array. In
    /// [[1,2],null] index 0 gives 1 and 2, index 1 throws and index 2 gives an empty list.
    /// </summary>
    public static List<int> GetIntList(this RawList array, int id) =>
        id >= array.Count ? [] : AsArray(array[id], id).ConvertAll(RawValue.ToInt);

    public static List<string> GetStringList(this RawList array, int index) =>
        index >= array.Count ? [] : AsArray(array[index], index).ConvertAll(RawValue.ToText);

    public static List<float> GetFloatList(this RawList array, int id) =>
        id >= array.Count ? [] : ToFloats(array[id], id);

    private static List<T> ConvertList<T>(RawNode node, string key, Converter<object?, T> convert) =>
        node.TryGetValue(key, out var value) ? AsArray(value, key).ConvertAll(convert) : [];

    /// <summary>Code may have put a vector into the tree as the plain array of its components.</summary>
    private static List<float> ToFloats(object? array, object context) => array is float[] components
        ? [.. components]
        : AsArray(array, context).ConvertAll(element =>
        {
            ExpectedNumber(element, context);
            return RawValue.ToFloat(element);
        });

    private static Dictionary<string, T> ConvertDictionary<T>(RawNode node, string key, Func<RawNode, string, T> get)
    {
        RawNode? child = node.GetNode(key, noFail: true);
        // Without a child object the result is an empty dictionary and not null, so callers can
        // enumerate it unchecked.
        var result = new Dictionary<string, T>(child?.Count ?? 0);
        if (child is not null)
        {
            foreach (var name in child.Keys)
                result[name] = get(child, name);
        }

        return result;
    }

    /// <summary>
    /// A null fails as well, so a stored null is an error and not an empty array. The context, a
    /// key or an index, serves only the message.
    /// </summary>
    private static RawList AsArray(object? value, object context) =>
        value as RawList ?? throw new InvalidCastException($"Expected an array at \"{context}\", found {Describe(value)}");

    /// <summary>
    /// A negative index counts as absent, just as one past the end does.
    /// </summary>
    private static bool IsIndex(RawList array, int id) => id >= 0 && id < array.Count;
}
