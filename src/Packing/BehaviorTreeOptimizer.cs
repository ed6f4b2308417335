/*
 * Walks each behaviour tree in the design data and edits it in place as the steps ask. Optimize is
 * the entry: OptimizeTree hands the nodes of a tree to OptimizeTask, which cuts disabled children,
 * queues fields in _removals and swaps type names for numbers. The type table and most counters
 * run on across trees, and the table is stored only after the last tree, so an instance is meant
 * for one root.
 */
using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;

namespace Murvel.Packing;

/// <summary>Takes out of behaviour trees what only their editor needs, and names task types by number.</summary>
internal sealed class BehaviorTreeOptimizer(ReferencesPackageOptimizationDescription steps, List<string> log)
{
    private readonly HashSet<string> _affectedTrees = [];
    /// <summary>
    /// Maps a type name to its place in order of first sight. Both the numbers in the tasks and the
    /// stored list rest on that order, so no entry may be removed or moved.
    /// </summary>
    private readonly OrderedDictionary<string, int> _typeTable = [];
    private readonly List<(RawNode Node, string Key)> _removals = [];
    private int _instants;
    private int _nodeData;
    private int _ids;
    private int _abortTypes;
    private int _types;
    private int _disabled;

    public void Optimize(RawNode root)
    {
        var trees = root.GetNode("behavior_designer_trees");
        foreach (var id in trees.Keys)
            OptimizeTree(id, trees.GetNode(id));

        log.Add(
            $"BehaviorDesignerTrees: remove {_instants} positive Instant fields, {_nodeData} editor node data, " +
            $"{_ids} editor task ID and {_abortTypes} abortType fields from {_affectedTrees.Count} trees");
        if (steps.BehaviorTreesTypeTable)
            StoreTypeTable(root);
    }

    private void OptimizeTree(string id, RawNode tree)
    {
        // Goes before the walk, so that detached tasks add nothing to the other counts or the type
        // table.
        if (steps.BehaviorTreeDetachedTasks && tree.ContainsKey("DetachedTasks"))
        {
            log.Add($"BehaviorDesignerTrees: remove {tree.GetArray("DetachedTasks").Count} \"DetachedTasks\" from tree {id}");
            tree.Remove("DetachedTasks");
        }

        // Counted anew for each tree, unlike the other counters, since it is logged per tree.
        _disabled = 0;
        RawNodeExtension.ForEachJsonConditional(tree, id, (_, node) =>
        {
            OptimizeTask(id, node);
            return false;
        });

        // What is inside a removed field was still looked at.
        foreach (var (node, key) in _removals)
            node.Remove(key);
        _removals.Clear();
        if (_disabled > 0)
            log.Add($"BehaviorDesignerTrees: remove {_disabled} disabled nodes from tree {id}");
    }

    private void OptimizeTask(string tree, RawNode task)
    {
        if (steps.BehaviorTreeDisabledChildren && task.ContainsKey("Children"))
            RemoveDisabledChildren(task);
        // Only a true Instant is queued; a false one stays, so the two can still be told apart.
        if (steps.BehaviorTreeInstant && task.GetBool("Instant"))
            Remove(tree, task, "Instant", ref _instants);
        if (steps.BehaviorTreeNodeData)
            Remove(tree, task, "NodeData", ref _nodeData);
        if (steps.BehaviorTreeID)
            Remove(tree, task, "ID", ref _ids);
        if (steps.BehaviorTreeAbortType)
            Remove(tree, task, "abortType", ref _abortTypes);
        if (steps.BehaviorTreesTypeTable && task.ContainsKey("Type"))
        {
            var type = task.GetString("Type");
            // A new name takes the current count: the first gets 0, the second 1, and a repeat of
            // the first keeps 0.
            _typeTable.TryAdd(type, _typeTable.Count);
            task["Type"] = _typeTable[type];
            _types++;
        }
    }

    // A child is disabled by having the key, whatever its value.
    private void RemoveDisabledChildren(RawNode task)
    {
        var children = task.GetNodeList("Children");
        var kept = children.Where(child => !child!.ContainsKey("Disabled")).ToArray();
        if (kept.Length == children.Count)
            return;
        _disabled += children.Count - kept.Length;
        task["Children"] = new RawList(kept);
    }

    private void Remove(string tree, RawNode task, string key, ref int count)
    {
        if (!task.ContainsKey(key))
            return;
        count++;
        _removals.Add((task, key));
        _affectedTrees.Add(tree);
    }

    private void StoreTypeTable(RawNode root)
    {
        const string DataId = ReferencesOptimizationNodeIds.OptimizationNodeId;
        const string TableId = ReferencesOptimizationNodeIds.BehTreeOptimizationNodeId;
        log.Add($"BehaviorDesignerTrees: move {_types} type fields to typeTable on {_typeTable.Count} items, added to {DataId}/{TableId}");
        if (!root.ContainsKey(DataId))
            root.Add(DataId, new RawNode());
        // The keys come out in the order of their numbers, so item 0 names type 0.
        root.GetNode(DataId)[TableId] = new RawList(_typeTable.Keys);
    }
}
