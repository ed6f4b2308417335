/*
 * Reads four tables of counts by behaviour and turns each into a table of counts by tree. The
 * constructor only reads; CacheDependencies does the conversion, and needs the behaviours to be
 * loaded with their TreeIds. Until it runs, the tree tables are empty. HotCacheCapacity is a
 * single number and is kept as read.
 */
using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>Sizes of the client's tree pools: written by behaviour, used by tree.</summary>
public sealed class BehaviorDesignerLibraryPoolParametersDescription(RawNode node)
{
    public Dictionary<string, int> FirstLaunchExpectedBehavioursAdditional { get; } =
        node.GetIntDictionary("first_launch_expected_behaviours_additional");

    public Dictionary<string, int> FirstLoadExpectedBehaviours { get; } = node.GetIntDictionary("first_load_expected_behaviours");
    public Dictionary<string, int> ExpectedBehaviours { get; } = node.GetIntDictionary("expected_behaviours");
    public Dictionary<string, int> HotCacheBehaviours { get; } = node.GetIntDictionary("hot_cache_behaviours");
    public int HotCacheCapacity { get; } = node.GetInt("hot_cache_capacity");

    public Dictionary<string, int> FirstLaunchExpectedTreesAdditional { get; private set; } = [];
    public Dictionary<string, int> FirstLoadExpectedTrees { get; private set; } = [];
    public Dictionary<string, int> ExpectedTrees { get; private set; } = [];
    public Dictionary<string, int> HotCacheTrees { get; private set; } = [];

    public void CacheDependencies(References references)
    {
        FirstLaunchExpectedTreesAdditional = ExpandBehavioursToTrees(FirstLaunchExpectedBehavioursAdditional, references);
        FirstLoadExpectedTrees = ExpandBehavioursToTrees(FirstLoadExpectedBehaviours, references);
        ExpectedTrees = ExpandBehavioursToTrees(ExpectedBehaviours, references);
        HotCacheTrees = ExpandBehavioursToTrees(HotCacheBehaviours, references);
    }

    private static Dictionary<string, int> ExpandBehavioursToTrees(Dictionary<string, int> behaviours, References references)
    {
        var trees = new Dictionary<string, int>();
        foreach ((string id, int count) in behaviours)
        {
            // An unknown id, or a behaviour of another kind, has no trees to count: it is logged
            // and skipped, and the rest of the table still counts.
            if (references.Behaviours.GetValueOrDefault(id) is not BehaviorDesignerBehaviourDescription behaviour)
            {
                GameLog.Error($"BehaviorDesignerLibrary: invalid behaviour '{id}' in pool parameters");
                continue;
            }

            // Counts add up where behaviours share a tree: if one with trees x and y has 2, and
            // another with only y has 3, then x gets 2 and y gets 5.
            foreach (string treeId in behaviour.TreeIds)
                trees[treeId] = trees.GetValueOrDefault(treeId) + count;
        }

        return trees;
    }
}
