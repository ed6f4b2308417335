using Murvel.Shared.Serialization;

namespace Murvel.Shared.Packages;

/// <summary>Which steps the package builder takes to make a package smaller.</summary>
public sealed class ReferencesPackageOptimizationDescription
{
    public ReferencesPackageOptimizationDescription()
    {
    }

    public ReferencesPackageOptimizationDescription(RawNode node)
    {
        BehaviorTreeDetachedTasks = node.GetBool("behavior_tree_detached_tasks");
        BehaviorTreeDisabledChildren = node.GetBool("behavior_tree_disabled_children");
        BehaviorTreeInstant = node.GetBool("behavior_tree_instant");
        BehaviorTreeNodeData = node.GetBool("behavior_tree_node_data");
        BehaviorTreeID = node.GetBool("behavior_tree_id");
        BehaviorTreeAbortType = node.GetBool("behavior_tree_abort_type");
        BehaviorTreesTypeTable = node.GetBool("behavior_trees_type_table");
        BehaviorTreesV2Format = node.GetBool("behavior_trees_v2_format");
        StackCollectionsProbability = node.GetBool("stack_collections_probability");
        UnusedBehaviours = node.GetBool("unused_behaviours");
        UnusedBehaviorTrees = node.GetBool("unused_behavior_trees");
        LocationEditorTargetNode = node.GetBool("location_editor_target_node");
        LocationEditorComments = node.GetBool("location_editor_comments");
        LocationEditorDbPath = node.GetBool("location_editor_db_path");
        UnusedLocations = node.GetBool("unused_locations");
    }

    /// <summary>Removes the tasks that hang on no tree.</summary>
    public bool BehaviorTreeDetachedTasks { get; set; }

    /// <summary>Removes child tasks that carry the key "Disabled".</summary>
    public bool BehaviorTreeDisabledChildren { get; set; }

    /// <summary>Removes "Instant" where it is true, as it is without the key.</summary>
    public bool BehaviorTreeInstant { get; set; }

    public bool BehaviorTreeNodeData { get; set; }

    public bool BehaviorTreeID { get; set; }

    public bool BehaviorTreeAbortType { get; set; }

    /// <summary>Replaces the names of task types by numbers into one table.</summary>
    public bool BehaviorTreesTypeTable { get; set; }

    /// <summary>Behaviours name their trees in a map "trees", not in texts "behavior_tree_id".</summary>
    public bool BehaviorTreesV2Format { get; set; }

    /// <summary>Removes a "probability" of 1.</summary>
    public bool StackCollectionsProbability { get; set; }

    /// <summary>Removes deprecated behaviours and those that nothing names.</summary>
    public bool UnusedBehaviours { get; set; }

    public bool UnusedBehaviorTrees { get; set; }

    public bool LocationEditorTargetNode { get; set; }

    public bool LocationEditorComments { get; set; }

    public bool LocationEditorDbPath { get; set; }

    /// <summary>Removes locations and versions of them that the global map doesn't lead to.</summary>
    public bool UnusedLocations { get; set; }
}
