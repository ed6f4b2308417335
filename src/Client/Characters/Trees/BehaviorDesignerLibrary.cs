/*
 * Spreads the building of tree instances over frames. A tree object that registers with its
 * program puts that program on the waiting list. Each step of UpdateLoading serves a waiting
 * program, or else preloads from the queue, or else trims the hot cache. New pool parameters and
 * served programs mark the queue dirty, and it is rebuilt before it is next used. Init must come
 * before loading, as the steps and Load need the design data; Dispose stops the steps but keeps
 * the programs.
 */
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>The pools of all trees. Building an instance is slow, so it is done ahead of need, a few in a frame.</summary>
public sealed class BehaviorDesignerLibrary
{
    private const int StepsWhileLoading = 10;

    /// <summary>Instances of one tree that are preloaded before the next tree has its turn.</summary>
    private const int Chunk = 5;

    private readonly OrderedDictionary<string, BehaviorDesignerProgram> _programs = [];
    private readonly List<(BehaviorDesignerProgram Program, int Missing)> _requiredTrees = [];
    private readonly Queue<BehaviorDesignerProgram> _poolLoadingQueue = [];
    private readonly List<BehaviorDesignerProgram> _waitingPrograms = [];
    private readonly List<BehaviorDesignerProgram> _queryHotCacheFree = [];
    private BehaviorDesignerLibraryDescription? _description;
    private bool _runtimeMode;
    private bool _runtimeUnfocusedMode;
    private int _waitingProgramRound;
    private bool _isQueueDirty;
    private int _hotCacheCapacity;
    /// <summary>
    /// The stamp of the latest use above an expectation. A program's own stamp starts at 0, so its
    /// first use doesn't match: program A gets 2 and keeps it while no other is stamped, B then
    /// gets 3, and A's next use gets 4, which leaves B the oldest.
    /// </summary>
    private int _hotCacheTtl = 1;
    private bool _isHotCacheDirty;

    /// <summary>
    /// Trimming the hot cache doesn't count as loading. Without design data this is false even if
    /// programs wait, since no step would run for them.
    /// </summary>
    public bool HasLoadingTasks => _description is not null && (_isQueueDirty || _poolLoadingQueue.Count > 0 || _waitingPrograms.Count > 0);

    public string DbgRuntimeInfo => $"rt:{(_runtimeMode ? 1 : 0)} unfocused:{(_runtimeUnfocusedMode ? 1 : 0)}";

    /// <summary>What the game's task bases keep for themselves is never read from data.</summary>
    public static void SetupDomainTypes() => TaskFields.StopAt(typeof(BrkAction), typeof(BrkConditional), typeof(BrkDecorator));

    public void Init(BehaviorDesignerLibraryDescription description)
    {
        SetupDomainTypes();
        _description = description;
    }

    /// <summary>The programs and their instances stay for the next game.</summary>
    public void Dispose()
    {
        _poolLoadingQueue.Clear();
        (_isQueueDirty, _isHotCacheDirty, _description) = (false, false, null);
    }

    public void FreeDomain()
    {
        // The programs go first: each takes its instances back from the tree objects, so no
        // controller goes on running a tree of the old design data.
        foreach (var program in _programs.Values)
            program.FreeDomain();
        _programs.Clear();
        _poolLoadingQueue.Clear();
        _waitingPrograms.Clear();
    }

    /// <summary>A location is being played: one step a frame, and only for those who wait for a tree.</summary>
    public void SetRuntimeMode(bool on) => _runtimeMode = on;

    /// <summary>The player looks at a window, so preloading may go on.</summary>
    public void SetRuntimeUnfocusedMode(bool on) => _runtimeUnfocusedMode = on;

    public void SetHotCacheDirty() => _isHotCacheDirty = true;

    /// <summary>Trees that neither map names keep their values.</summary>
    public void SetPoolParameters(Dictionary<string, int> expectation, Dictionary<string, int> hotCache, int capacity)
    {
        foreach (var (treeId, count) in expectation)
            GetOrCreateProgram(treeId).Expectation = count;
        foreach (var (treeId, count) in hotCache)
            GetOrCreateProgram(treeId).HotCache = count;
        (_hotCacheCapacity, _isQueueDirty) = (capacity, true);
    }

    public BehaviorDesignerProgram GetOrCreateProgram(string treeId)
    {
        if (!_programs.TryGetValue(treeId, out var program))
            _programs[treeId] = program = new BehaviorDesignerProgram(this, treeId);
        return program;
    }

    public BehaviorDesignerIntegrationObject CreateBehaviorDesignerIntegrationObject(SceneObject owner) => new(owner, this);

    public void UpdateLoading()
    {
        for (var steps = _runtimeMode ? 1 : StepsWhileLoading; steps > 0 && _description is not null; steps--)
            EmitLoadingTree();
    }

    public void ValidateAfterDispose()
    {
        foreach (var program in _programs.Values)
            program.ValidateAfterDispose();
    }

    public BehaviorDesignerLibraryStats CollectStats() => new([.. _programs.Values], _poolLoadingQueue.Count);

    internal void Load(string treeId, BehaviorSource source)
    {
        // Missing design data throws to the caller. An unknown tree id goes on as null instead,
        // which the loader logs, and the tree is left without a root.
        var description = _description ?? throw new InvalidOperationException("The library has no design data.");
        ReferencesDeserialization.Load(description.Trees.GetValueOrDefault(treeId)?.Data, description.OptBehaviorDesignerTypeTable, source);
    }

    internal void AddProgramToWaitingList(BehaviorDesignerProgram program)
    {
        if (!_waitingPrograms.Contains(program))
            _waitingPrograms.Add(program);
    }

    /// <summary>The stamp of a program that has just used its hot cache.</summary>
    internal int AcquireNextHotCacheTtl(int stamp) => stamp == _hotCacheTtl ? stamp : ++_hotCacheTtl;

    private void EmitLoadingTree()
    {
        if (_waitingPrograms.Count > 0)
        {
            ServeWaitingProgram();
            return;
        }

        // Both dirty marks stay set meanwhile, so the rebuild and the trimming are made up for
        // once the mode changes.
        if (_runtimeMode && !_runtimeUnfocusedMode)
            return;
        if (_isQueueDirty)
            RebuildLoadingQueue();
        if (_poolLoadingQueue.TryDequeue(out var program))
            program.EmitLoadingTree();
        else if (_isHotCacheDirty)
            RecalculateAndFreeHotCache();
    }

    private void ServeWaitingProgram()
    {
        // The step may build or hand out an instance, so the counts that the queue was planned
        // with no longer hold.
        _isQueueDirty = true;
        // With A, B and C waiting, the steps go A, B, C, A, so a tree with many users doesn't hold
        // up the others. Programs that register during the step are appended, which leaves the
        // index valid.
        var index = _waitingProgramRound++ % _waitingPrograms.Count;
        var program = _waitingPrograms[index];
        program.EmitLoadingTree();
        if (program.HasTreeObjectsToInit)
            return;

        _waitingPrograms.FastRemoveReorder(index);
        if (_waitingPrograms.Count == 0)
            _waitingProgramRound = 0;
    }

    private void RebuildLoadingQueue()
    {
        _isQueueDirty = false;
        _poolLoadingQueue.Clear();
        foreach (var program in _programs.Values)
        {
            if (program.Expectation > 0)
                _requiredTrees.Add((program, program.Expectation - program.LoadedInstanceCount));
        }

        // Goes round the trees, a chunk from each, until none is missing. If A misses 12 and B
        // misses 3, the queue becomes 5 A, 3 B, 5 A, 2 A. After a removal i stays, so that the
        // entry now in that slot is looked at next; past the end it goes back to 0. The list ends
        // empty, ready for the next rebuild.
        for (var i = 0; _requiredTrees.Count > 0; i = i < _requiredTrees.Count ? i : 0)
        {
            var (program, missing) = _requiredTrees[i];
            if (missing < 1)
            {
                _requiredTrees.FastRemoveReorder(i);
                continue;
            }

            for (var n = Math.Min(Chunk, missing); n > 0; n--)
                _poolLoadingQueue.Enqueue(program);
            _requiredTrees[i++] = (program, missing - Chunk);
        }
    }

    /// <summary>The surplus that was used longest ago goes first.</summary>
    private void RecalculateAndFreeHotCache()
    {
        _isHotCacheDirty = false;
        _queryHotCacheFree.AddRange(_programs.Values.Where(static program => program.GetInstancesInHotCache() > 0));
        var (cached, freed) = (_queryHotCacheFree.Sum(static program => program.GetInstancesInHotCache()), 0);
        // With a capacity of 4 and two programs that have 3 and 2 idle surplus instances, 5 are
        // cached; unloading the older program's 3 leaves 2, and the other is spared. A program
        // whose instances are all in use frees 0 but still leaves the list, so the loop ends:
        // MinBy gives null once the list is empty.
        while (cached - freed > _hotCacheCapacity && _queryHotCacheFree.MinBy(static program => program.HotCacheTtl) is { } oldest)
        {
            freed += oldest.UnloadHotCache();
            _queryHotCacheFree.Remove(oldest);
        }

        _queryHotCacheFree.Clear();
        if (cached > _hotCacheCapacity)
        {
            DevelopmentBuild.Info(
                $"BehaviorDesignerLibrary: hot cache freed old program instances {freed} " +
                $"state {cached - freed}/{_hotCacheCapacity} {DbgRuntimeInfo}");
        }
    }
}
