/*
 * Runs the optimizer of the packed tables on one small set of data, with different flags in each
 * test, and compares both the remaining tree and the log. Optimize parses the text anew for each
 * call, because the optimizer changes the tree in place. The data holds, for each rule, something
 * to remove and something similar that has to stay, so an edit to it usually changes the expected
 * trees and the counts in the logs.
 */
using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;
using Murvel.Packing;

namespace Murvel.Tools.Tests.Packages;

public class OptimizationTests
{
    private const string References = """
        {
          "behavior_designer_trees": {
            "hunt": {
              "ID": 1, "DetachedTasks": [{"Type": "Old"}, {}],
              "Root": {"Type": "Selector", "Instant": true, "NodeData": {"Type": "Editor"}, "Children": [
                {"Type": "Attack", "Instant": false, "abortType": 2}, {"Type": "Wait", "Disabled": false}, {"Type": "Attack"}]}
            },
            "orphan": {"Type": "Idle"}
          },
          "behaviours": {
            "hunter": {"type": "behavior_designer", "trees": {"hunt": {}}},
            "lost": {"type": "behavior_designer", "trees": {"orphan": {}}},
            "old": {"type": "simple", "deprecated": true},
            "plain": {"type": "simple", "text": "lost"}
          },
          "avatars": {"wolf": {"behaviour_id": "hunter"}},
          "stack_collections": {"drops": {"a": [{"probability": 1}, {"probability": 1.0}, {"probability": 2}]}, "note": 5},
          "locations": {
            "wood": {"versions": [2]}, "wood__v1": {}, "wood__v2": {"TargetNode": 1, "o": [{"Comment": "x", "TargetNode": 2}]},
            "camp": {"versions": [1]}, "camp__v1": {}, "gone": {"versions": [1]}, "gone__v1": {}
          },
          "location_gen_nodes": {"n": {"DbPath": "a", "Comment": "b", "in": {"DbPath": "kept"}}},
          "global_map_locations": {"wood": {"levels": ["wood"]}},
          "enemy_bases": {"gold_locations": ["camp"]}
        }
        """;

    /// <summary>
    /// Each named flag is set to true in a node, from which the description of the optimization is
    /// made; flags not named stay unset. The tree returned is the one passed in, after its changes.
    /// </summary>
    private static (RawNode Tree, List<string> Log) Optimize(string json, params string[] flags)
    {
        var node = new RawNode();
        foreach (var flag in flags)
            node[flag] = true;
        var tree = JSONUtil.ReadJsonUnwrap(json);
        var options = new OptimizeOptions { Override = new ReferencesPackageOptimizationDescription(node) };
        ReferencesOrganizer.OptimizeReferences(tree, options);
        return (tree, options.Log);
    }

    private static string Text(object? node) => JSONUtil.ToJsonText(node, minify: true);

    [Fact]
    public void BehaviourTreesLoseWhatOnlyTheEditorNeeds()
    {
        var (tree, log) = Optimize(
            References, "behavior_tree_detached_tasks", "behavior_tree_disabled_children", "behavior_tree_instant",
            "behavior_tree_node_data", "behavior_tree_id", "behavior_tree_abort_type", "behavior_trees_type_table");
        // Types become indices in the table: Selector 0, Attack 2, Idle 3. Wait is dropped
        // although its Disabled is false, and Instant goes only where it is true, so the first
        // Attack keeps its false.
        Assert.Equal(
            """{"hunt":{"Root":{"Type":0,"Children":[{"Type":2,"Instant":false},{"Type":2}]}},"orphan":{"Type":3}}""",
            Text(tree["behavior_designer_trees"]));
        // Old and Wait are gone before the types are gathered and get no index. Editor, from the
        // removed NodeData, still takes index 1.
        Assert.Equal("""{"#opt#beh_tree_type_table":["Selector","Editor","Attack","Idle"]}""", Text(tree["#opt#data"]));
        // Five type fields are Selector, Editor, Attack twice and Idle, which makes four different
        // items. Only hunt had fields to lose, hence "from 1 trees".
        Assert.Equal(
            [
                "BehaviorDesignerTrees: remove 2 \"DetachedTasks\" from tree hunt",
                "BehaviorDesignerTrees: remove 1 disabled nodes from tree hunt",
                "BehaviorDesignerTrees: remove 1 positive Instant fields, 1 editor node data, 1 editor task ID and 1 abortType fields from 1 trees",
                "BehaviorDesignerTrees: move 5 type fields to typeTable on 4 items, added to #opt#data/#opt#beh_tree_type_table",
            ],
            log);
    }

    [Fact]
    public void LocationsAndCollectionsLoseWhatTheGameDoesNotRead()
    {
        var (tree, log) = Optimize(
            References, "stack_collections_probability", "location_editor_target_node", "location_editor_comments", "location_editor_db_path");
        // Only a probability written as 1 is dropped; 1.0 and 2 stay. The number under "note" is
        // no collection and passes through.
        Assert.Equal("""{"drops":{"a":[{},{"probability":1.0},{"probability":2}]},"note":5}""", Text(tree["stack_collections"]));
        // TargetNode goes at both depths, the outer one and the one inside the list, which makes
        // the two in the log.
        Assert.Equal("""{"o":[{}]}""", Text(tree.GetNode("locations")["wood__v2"]));
        // DbPath is removed from the node itself but not from the object nested in it.
        Assert.Equal("""{"n":{"in":{"DbPath":"kept"}}}""", Text(tree["location_gen_nodes"]));
        // The first line, skipped here, is the summary for behaviour trees, which is logged even
        // when no flag is set. The two comments come from wood__v2 and the generator node.
        Assert.Equal(
            [
                "StackCollections: remove 1 \"probability\": 1 from stack collections",
                "Locations: remove 2 \"TargetNode\" references, unused",
                "Locations: remove 1 \"DbPath\" fields from location_gen_nodes, unused runtime",
                "Locations: remove 2 \"Comment\" nodes from locations and location_gen_nodes, unused runtime",
            ],
            log.Skip(1));
    }

    [Fact]
    public void WhatNothingRefersToIsRemoved()
    {
        var (tree, log) = Optimize(
            References, "unused_behaviours", "unused_behavior_trees", "behavior_trees_v2_format", "unused_locations");
        // The wolf uses hunter. The text "lost" in plain does not count as a use, so lost goes;
        // plain stays though no avatar names it.
        Assert.Equal(["hunter", "plain"], tree.GetNode("behaviours").Keys);
        // The orphan tree was used by lost alone, so it falls once that behaviour is removed.
        // Behaviours therefore have to be cleared before trees.
        Assert.Equal(["hunt"], tree.GetNode("behavior_designer_trees").Keys);
        // The global map keeps wood and the enemy bases keep camp. Of the versions, those listed
        // by a remaining location stay: wood lists 2, so wood__v1 goes, and gone__v1 follows its
        // location.
        Assert.Equal(["wood", "wood__v2", "camp", "camp__v1"], tree.GetNode("locations").Keys);
        Assert.Equal(
            [
                "DeprecatedBehaviours: remove \"old\" behaviour, deprecated",
                "UnusedBehaviours: remove \"lost\" behaviour, usages not found",
                "UnusedBehaviorTrees: remove \"orphan\" behavior tree, usages not found",
                "UnusedLocations: remove \"gone\" location, not used by global map",
                "UnusedLocationHistories: remove \"wood__v1\" location version, not used by locations",
                "UnusedLocationHistories: remove \"gone__v1\" location version, not used by locations",
                "RemoveUnused: remove 1 deprecated behaviours",
                "RemoveUnused: remove 1 unused behaviours",
                "RemoveUnused: remove 1 unused behavior trees",
                "RemoveUnused: remove 1 unused locations",
                "RemoveUnused: remove 2 unused location versions",
            ],
            log.Skip(1));
    }

    [Fact]
    public void WithoutFlagsOrAGlobalMapNothingChanges()
    {
        var (tree, log) = Optimize(References);
        // Compared with a fresh parse, since the tree returned is the one the optimizer worked on.
        Assert.Equal(Text(JSONUtil.ReadJsonUnwrap(References)), Text(tree));
        Assert.Equal(
            ["BehaviorDesignerTrees: remove 0 positive Instant fields, 0 editor node data, 0 editor task ID and 0 abortType fields from 0 trees"],
            log);
        // For an empty tree the work ends before the first step, even with a flag set: the notice
        // is the only line and the summary is missing.
        Assert.Equal(["References optimization is disabled for project, skipping"], Optimize("{}", "unused_behaviours").Log);
    }
}
