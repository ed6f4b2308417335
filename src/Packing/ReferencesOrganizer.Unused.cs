/*
 * Searches the references tree for behaviours, behavior trees, locations and location versions
 * that nothing in it refers to, and deletes them while a package is optimized. RemoveUnused runs
 * the steps that are switched on: it passes its tree to the Find methods, removes the ids they
 * return and logs each one. The Find methods only read, so they also work alone, on a tree loaded
 * for them. Behaviours are looked up as text in minified JSON, locations through sets of ids.
 */
using System.Globalization;
using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;

namespace Murvel.Packing;

/// <summary>Finds and removes entries that nothing refers to. Without a tree, the queries read the design data as written.</summary>
public static partial class ReferencesOrganizer
{
    /// <summary>
    /// A behaviour counts as used only where its id is the string value of one of these keys, so a
    /// new field that refers to behaviours has to be listed here, or its targets are removed.
    /// </summary>
    private static readonly string[] _behaviourKeys =
        ["behaviour_id", "global_map_behaviour_id", "mValue", "pet_battle_behaviour_id", "pet_worker_behaviour_id"];

    public static List<string> FindUnusedBehaviours(RawNode? referencesNode = null)
    {
        var root = referencesNode ?? LoadReferences();
        var text = JSONUtil.ToJsonText(root, minify: true);
        // Behaviours of types other than behavior_designer are not reported, even when nothing
        // mentions them.
        return BehaviorTreeBehaviours(root)
            .Where(behaviour => !_behaviourKeys.Any(key => Mentions(text, key, behaviour.Id)))
            .Select(behaviour => behaviour.Id)
            .ToList();
    }

    public static List<string> FindUnusedBehaviorTrees(RawNode? referencesNode, OptimizeOptions opts)
    {
        var root = referencesNode ?? LoadReferences();
        var trees = root.GetNode("behavior_designer_trees").Keys;
        // In this format a tree is used when its id is a key under "trees" of a behavior_designer
        // behaviour; otherwise a "behavior_tree_id" anywhere in the behaviours table keeps it.
        if (opts.Description?.BehaviorTreesV2Format == true)
            return trees.Except(BehaviorTreeBehaviours(root).SelectMany(behaviour => behaviour.Node.TryGetNode("trees").Keys)).ToList();

        var text = JSONUtil.ToJsonText(root.GetNode("behaviours"), minify: true);
        return trees.Where(id => !Mentions(text, "behavior_tree_id", id)).ToList();
    }

    /// <summary>Locations that neither the global map nor an enemy base leads to.</summary>
    public static List<string> FindUnusedLocations(RawNode? referencesNode = null)
    {
        var root = referencesNode ?? LoadReferences();
        // Without this table nearly every location would look unused, so none is reported.
        if (!root.ContainsKey("global_map_locations"))
            return [];

        var bases = root.TryGetNode("enemy_bases");
        var used = root.GetNode("global_map_locations").GetNodes()
            .SelectMany(location => location.GetStringList("levels"))
            .Concat(bases.GetStringList("locations"))
            .Concat(bases.GetStringList("gold_locations"))
            .ToHashSet();
        return Locations(root).Where(location => IsLocationHistory(location.Node) && !used.Contains(location.Id))
            .Select(location => location.Id)
            .ToList();
    }

    /// <summary>Versions that their location doesn't list, or whose location is gone.</summary>
    public static List<string> FindUnusedLocationHistories(RawNode? referencesNode = null)
    {
        var root = referencesNode ?? LoadReferences();
        // A location "mine" that lists versions 1 and 2 keeps "mine__v1" and "mine__v2", while
        // "mine__v3" is reported.
        var used = Locations(root).Where(location => IsLocationHistory(location.Node))
            .SelectMany(location => location.Node.GetIntList("versions").Select(version => $"{location.Id}__v{version}"))
            .ToHashSet();
        return Locations(root).Where(location => !IsLocationHistory(location.Node) && !used.Contains(location.Id))
            .Select(location => location.Id)
            .ToList();
    }

    private static void RemoveUnused(RawNode root, ReferencesPackageOptimizationDescription steps, OptimizeOptions opts)
    {
        int deprecated = 0, behaviours = 0, trees = 0, locations = 0, versions = 0;
        if (steps.UnusedBehaviours)
        {
            // Deprecated behaviours go without a search for usages, and before the others, so that
            // what only they mention is found unused below.
            var ids = Entries(root.GetNode("behaviours")).Where(entry => entry.Node.GetBool("deprecated")).Select(entry => entry.Id);
            deprecated = Remove("behaviours", ids.ToList(), "DeprecatedBehaviours: remove \"{0}\" behaviour, deprecated");
        }

        // A tree that goes can leave behaviours unused, and the other way round.
        for (var pass = 0; pass < (steps.UnusedBehaviours && steps.UnusedBehaviorTrees ? 2 : 1); pass++)
        {
            if (steps.UnusedBehaviours)
            {
                behaviours += Remove(
                    "behaviours", FindUnusedBehaviours(root), "UnusedBehaviours: remove \"{0}\" behaviour, usages not found");
            }

            if (steps.UnusedBehaviorTrees)
            {
                trees += Remove(
                    "behavior_designer_trees",
                    FindUnusedBehaviorTrees(root, opts),
                    "UnusedBehaviorTrees: remove \"{0}\" behavior tree, usages not found");
            }
        }

        if (steps.UnusedLocations)
        {
            locations = Remove(
                "locations", FindUnusedLocations(root), "UnusedLocations: remove \"{0}\" location, not used by global map");
            // This search has to follow the removal above: a location that is gone no longer lists
            // its versions, so they go in the same run.
            versions = Remove(
                "locations",
                FindUnusedLocationHistories(root),
                "UnusedLocationHistories: remove \"{0}\" location version, not used by locations");
        }

        LogRemoved(deprecated, "deprecated behaviours");
        LogRemoved(behaviours, "unused behaviours");
        LogRemoved(trees, "unused behavior trees");
        LogRemoved(locations, "unused locations");
        LogRemoved(versions, "unused location versions");

        int Remove(string table, List<string> ids, string line)
        {
            // The ids are a finished list by now, so removing entries can't disturb the search
            // that found them.
            foreach (var id in ids)
            {
                opts.Log.Add(string.Format(CultureInfo.InvariantCulture, line, id));
                root.GetNode(table).Remove(id);
            }

            return ids.Count;
        }

        void LogRemoved(int count, string what)
        {
            if (count > 0)
                opts.Log.Add($"RemoveUnused: remove {count} {what}");
        }
    }

    /// <summary>
    /// Null options skip the optimization. The lookup throws when no package of many files has the
    /// id "references".
    /// </summary>
    private static RawNode LoadReferences() => BuildWholeReferencesNodeObjects(null)["references"];

    private static IEnumerable<(string Id, RawNode Node)> Locations(RawNode root) => Entries(root.GetNode("locations"));

    private static IEnumerable<(string Id, RawNode Node)> BehaviorTreeBehaviours(RawNode root) =>
        Entries(root.GetNode("behaviours")).Where(behaviour => behaviour.Node.GetString("type") == "behavior_designer");

    private static IEnumerable<(string Id, RawNode Node)> Entries(RawNode table) =>
        table.Keys.Select(id => (id, table.GetNode(id)));

    /// <summary>
    /// The closing quote makes the match exact: "wolf" isn't found in "behaviour_id":"wolf_old".
    /// The text has to be minified, as a space after the colon would hide the mention.
    /// </summary>
    private static bool Mentions(string json, string key, string id) =>
        json.Contains($"\"{key}\":\"{id}\"", StringComparison.Ordinal);
}
