using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>Finds what a node holds and no view reads: it would be gone once the node was saved.</summary>
public sealed class LostKeys : INodeWatcher
{
    private readonly HashSet<(RawNode Node, string Key)> _read = [];
    private readonly HashSet<RawNode> _whollyRead = [];

    /// <param name="load">Has views read the tree.</param>
    /// <returns>Each key with the object that holds it.</returns>
    public static List<(RawNode Node, string Key)> Of(RawNode tree, Action load)
    {
        var watcher = new LostKeys();
        var nodes = new List<RawNode>();
        Collect(tree, nodes);
        nodes.ForEach(node => node.Watcher = watcher);
        try
        {
            load();
        }
        finally
        {
            nodes.ForEach(static node => node.Watcher = null);
        }

        return [.. nodes.SelectMany(watcher.Unread)];
    }

    void INodeWatcher.OnRead(RawNode node, string key) => _read.Add((node, key));

    void INodeWatcher.OnReadAll(RawNode node) => _whollyRead.Add(node);

    void INodeWatcher.OnReadAs(RawNode node, string key, Type type)
    {
    }

    private static void Collect(object? value, List<RawNode> nodes)
    {
        if (value is RawNode node)
        {
            nodes.Add(node);
            foreach (var child in node.Values)
                Collect(child, nodes);
        }

        foreach (var element in value as RawList ?? [])
            Collect(element, nodes);
    }

    private IEnumerable<(RawNode Node, string Key)> Unread(RawNode node) =>
        _whollyRead.Contains(node) ? [] : node.Keys.Where(key => !_read.Contains((node, key))).Select(key => (node, key));
}
