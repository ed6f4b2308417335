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
            UpdateNodeForEditor(table.GetNode(key));
    }

    public RawNode GetGenNodeDict(string genNodeName) =>
        _rawGenNodesByName.TryGetValue(genNodeName, out var node) ? node : throw new KeyNotFoundException(genNodeName);

    public void ClearForEditor() => _rawGenNodesByName.Clear();

    public void UpdateNodeForEditor(RawNode descrNode) =>
        _rawGenNodesByName.Add(descrNode.GetString("gen_node_name", descrNode.GetString("name")), descrNode);

    public bool TryGetNodeDictForEditor(string genNodeName, out RawNode? nodeDict) =>
        _rawGenNodesByName.TryGetValue(genNodeName, out nodeDict);

    public List<string> GetGenNodeNamesForEditor() => [.. _rawGenNodesByName.Keys];

    internal int NextRuntimeId() => Interlocked.Increment(ref _nodeCount) - 1;
}
