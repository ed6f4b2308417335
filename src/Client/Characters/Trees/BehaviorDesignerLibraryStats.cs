/*
 * Copies the counts of the programs when it is created, so later loading doesn't change them; the
 * totals are summed from these copies. The programs need distinct tree ids, or building the maps
 * throws.
 */
namespace Murvel.Client.Characters;

/// <summary>How full the pools of the trees are at one moment.</summary>
public sealed class BehaviorDesignerLibraryStats(BehaviorDesignerProgram[] programs, int loadingQueue)
{
    public Dictionary<string, int> LoadedReusableTrees { get; } = programs.ToDictionary(p => p.BehaviorTreeId, p => p.LoadedInstanceCount);

    public Dictionary<string, int> ReusableTreesPool { get; } = programs.ToDictionary(p => p.BehaviorTreeId, p => p.PoolCount);

    public int TotalLoaded => LoadedReusableTrees.Values.Sum();

    public int PooledCount => ReusableTreesPool.Values.Sum();

    public int HotCacheCount { get; } = programs.Sum(program => program.GetInstancesInHotCache());

    public int LoadingQueue => loadingQueue;

    public void WriteDebugInfo(System.Text.StringBuilder text)
    {
        // Both maps come from the same programs, so the lookup finds each id. Loaded includes
        // pooled: loaded 5 with pool 2 means that 3 are in use.
        foreach (var (treeId, loaded) in LoadedReusableTrees)
            text.AppendLine($"{treeId} loaded:{loaded} pool:{ReusableTreesPool[treeId]}");
    }
}
