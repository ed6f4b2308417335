namespace Murvel.Shared.Packages;

/// <summary>The keys that an optimised package has besides its tables.</summary>
public static class ReferencesOptimizationNodeIds
{
    public const string OptimizationNodeId = "#opt#data";

    /// <summary>Inside the former: the names of the task types, which behaviour trees name by number.</summary>
    public const string BehTreeOptimizationNodeId = "#opt#beh_tree_type_table";
}
