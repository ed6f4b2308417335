using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The named node trees that locations share. They are kept raw, because each reference builds its own copy.</summary>
public sealed class GenNodesDatabase
{
    private readonly OrderedDictionary<string, RawNode> _rawGenNodesByName = [];
    private int _nodeCount;

    public GenNodesDatabase(RawNode table)
    {
        foreach (var key in table.Keys)
            Add(_rawGenNodesByName, table.GetNode(key));
    }

    /// <summary>The location editor sets it. In the game the table stays as it was loaded.</summary>
    public bool IsInLocationEditor { get; set; }

    private OrderedDictionary<string, RawNode> NodesForEditor =>
        IsInLocationEditor ? _rawGenNodesByName : throw new InvalidOperationException("only for LocationEditor!");

    public RawNode GetGenNodeDict(string genNodeName) =>
        _rawGenNodesByName.TryGetValue(genNodeName, out var node) ? node : throw new KeyNotFoundException(genNodeName);

    public void ClearForEditor() => NodesForEditor.Clear();

    public void UpdateNodeForEditor(RawNode descrNode) => Add(NodesForEditor, descrNode);

    public bool TryGetNodeDictForEditor(string genNodeName, out RawNode? nodeDict) =>
        NodesForEditor.TryGetValue(genNodeName, out nodeDict);

    public List<string> GetGenNodeNamesForEditor() => [.. NodesForEditor.Keys];

    /// <summary>
    /// The names from a node that contains itself down to that node again; null if there is none at or below this one. A tree with such
    /// a node has no end.
    /// </summary>
    public List<string>? FindLoop(string genNodeName) => FindLoop(genNodeName, [], []);

    internal void Forget(string genNodeName) => _rawGenNodesByName.Remove(genNodeName);

    internal int NextRuntimeId() => Interlocked.Increment(ref _nodeCount) - 1;

    private static void Add(OrderedDictionary<string, RawNode> nodes, RawNode descrNode) =>
        nodes.Add(descrNode.GetString("gen_node_name", descrNode.GetString("name")), descrNode);

    private List<string>? FindLoop(string name, List<string> path, HashSet<string> passed)
    {
        if (path.Contains(name))
            return [.. path.SkipWhile(above => above != name), name];
        if (!passed.Add(name) || !_rawGenNodesByName.TryGetValue(name, out var node))
            return null;

        path.Add(name);
        List<string>? loop = null;
        RawNodeExtension.ForEachJsonConditional(node, null, (_, part) =>
        {
            // A check mustn't take this for a reading of the key.
            if (loop is null && part.IndexOf("target_node") is >= 0 and var index && part.GetAt(index).Value is string target)
                loop = FindLoop(target, path, passed);
            return loop is not null;
        });
        path.RemoveAt(path.Count - 1);
        return loop;
    }
}
