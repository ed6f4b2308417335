using Murvel.Shared.Serialization;

namespace Murvel.Tools.Converting;

/// <summary>Brings the description of a location from one version of its format to the next.</summary>
public abstract class BaseConverter(int formatVersion)
{
    /// <summary>The version that it makes.</summary>
    public int FormatVersion { get; } = formatVersion;

    /// <summary>What was worked on last, so that a mistake can be told with its place.</summary>
    public RawNode? Current { get; private set; }

    /// <summary>Changes the tree in place, also when it fails.</summary>
    /// <exception cref="InvalidDataException">The description isn't what its version says.</exception>
    public void Convert(RawNode root)
    {
        Current = root;
        try
        {
            InnerConvert(root);
        }
        catch (Exception error) when (error is KeyNotFoundException or InvalidCastException or ArgumentException or FormatException)
        {
            throw new InvalidDataException(error.Message, error);
        }

        root["format_version"] = FormatVersion;
    }

    protected abstract void InnerConvert(RawNode root);

    /// <summary>
    /// Every item of a tree, level by level. The children of one are read after it was worked on, so it may replace them.
    /// </summary>
    protected IEnumerable<RawNode> BFSGenNode(RawNode root)
    {
        var waiting = new Queue<RawNode>([root.GetNode("gen_root_item")]);
        while (waiting.TryDequeue(out var item))
        {
            Current = item;
            yield return item;
            foreach (var child in item.GetNodeList("items"))
                waiting.Enqueue(child);
        }
    }

    /// <summary>The components of one kind, of every item.</summary>
    protected IEnumerable<(RawNode Item, RawNode Component)> ComponentsOf(RawNode root, string type) =>
        BFSGenNode(root).SelectMany(item => item.GetNodeList("components").Where(part => part.GetString("type") == type), (item, part) => (item, part));

    /// <summary>Moves those of the keys that are there.</summary>
    protected static void Move(RawNode from, RawNode to, params ReadOnlySpan<string> keys)
    {
        foreach (var key in keys)
        {
            if (from.Remove(key, out var value))
                to[key] = value;
        }
    }

    protected static InvalidDataException Refuse(string message) => new(message);
}
