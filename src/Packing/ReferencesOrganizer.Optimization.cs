/*
 * Shrinks the design data by dropping fields, and logs how many went. OptimizeReferences handles
 * behaviour trees, stack collections, locations and unused entries in that order, with steps taken
 * from the options' description, or from a default one if there is none. In the stack and location
 * steps, the helpers count the keys they remove, and a log line is written only for a count above
 * zero.
 */
using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;

namespace Murvel.Packing;

/// <summary>Makes the tree of the design data smaller, in place: each step when the package asks for it.</summary>
public static partial class ReferencesOrganizer
{
    public static void OptimizeReferences(RawNode referencesNode, OptimizeOptions? opts)
    {
        if (opts == null)
            return;

        // Data without this key is left whole, and the log says so; without options, nothing is
        // done or logged.
        if (!referencesNode.ContainsKey("global_map_locations"))
        {
            opts.Log.Add("References optimization is disabled for project, skipping");
            return;
        }

        var steps = opts.Description ?? new ReferencesPackageOptimizationDescription();
        new BehaviorTreeOptimizer(steps, opts.Log).Optimize(referencesNode);
        OptimizeStackCollections(referencesNode, steps, opts.Log);
        OptimizeLocations(referencesNode, steps, opts.Log);
        RemoveUnused(referencesNode, steps, opts);
    }

    private static void OptimizeStackCollections(RawNode root, ReferencesPackageOptimizationDescription steps, List<string> log)
    {
        var removed = 0;
        foreach (var collection in root.GetNode("stack_collections").GetNodes())
            foreach (var item in collection.Keys.SelectMany(key => collection.GetNodeList(key)))
            {
                // Matches only the integer 1, as int or long; 0.5 stays, and so does a 1 held as a
                // double.
                if (steps.StackCollectionsProbability && item!.TryGetValue("probability", out var value) && value is 1 or 1L)
                    removed += RemoveKey(item!, "probability");
            }

        if (removed > 0)
            log.Add($"StackCollections: remove {removed} \"probability\": 1 from stack collections");
    }

    private static void OptimizeLocations(RawNode root, ReferencesPackageOptimizationDescription steps, List<string> log)
    {
        var locations = root.GetNode("locations");
        var genNodes = root.TryGetNode("location_gen_nodes");
        // Comment is removed throughout the walk of both tables, but DbPath only from the top
        // level of each gen node.
        var comments = steps.LocationEditorComments ? RemoveEverywhere(locations, "Comment") + RemoveEverywhere(genNodes, "Comment") : 0;
        var paths = steps.LocationEditorDbPath ? genNodes.GetNodes().Sum(node => RemoveKey(node, "DbPath")) : 0;
        // Locations that have versions keep their TargetNode fields, though they lose their
        // comments.
        var targets = steps.LocationEditorTargetNode
            ? locations.GetNodes().Where(location => !IsLocationHistory(location)).Sum(location => RemoveEverywhere(location, "TargetNode"))
            : 0;

        if (targets > 0)
            log.Add($"Locations: remove {targets} \"TargetNode\" references, unused");
        if (paths > 0)
            log.Add($"Locations: remove {paths} \"DbPath\" fields from location_gen_nodes, unused runtime");
        if (comments > 0)
            log.Add($"Locations: remove {comments} \"Comment\" nodes from locations and location_gen_nodes, unused runtime");
    }

    private static int RemoveEverywhere(RawNode root, string key)
    {
        var removed = 0;
        RawNodeExtension.ForEachJsonConditional(root, null, (_, node) =>
        {
            removed += RemoveKey(node, key);
            return false;
        });
        return removed;
    }

    /// <summary>
    /// One or zero, so that sums over nodes count the fields that were really there.
    /// </summary>
    private static int RemoveKey(RawNode node, string key) => node.Remove(key) ? 1 : 0;

    // The others are versions of these, under the history's key with "__v" and a number.
    private static bool IsLocationHistory(RawNode location) => location.ContainsKey("versions");
}
