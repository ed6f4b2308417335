/*
 * Lends the loaded copies of one tree to tree objects. A tree object registers when it is created
 * and waits in _treeObjectsInitList until a loading step of the library gives it an instance from
 * _pool; when freed it returns the instance and unregisters. _loadedInstances holds the idle and
 * the lent instances alike, so an instance that is dropped must leave it too, or the counts that
 * steer preloading go wrong.
 */
using Murvel.Platform.Behaviors;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>The instances of one tree, and the tree objects that have or await one.</summary>
public sealed class BehaviorDesignerProgram(BehaviorDesignerLibrary library, string behaviorTreeId)
{
    private readonly List<BehaviorDesignerProgramInstance> _loadedInstances = [];
    private readonly Stack<BehaviorDesignerProgramInstance> _pool = [];
    private readonly List<BehaviorDesignerTreeObject> _treeObjects = [];
    private readonly List<BehaviorDesignerTreeObject> _treeObjectsInitList = [];
    /// <summary>
    /// Handed to the source of each instance, so the copies of this tree share one set.
    /// </summary>
    private readonly HashSet<int> _reportedTasks = [];

    public string BehaviorTreeId => behaviorTreeId;

    /// <summary>Instances to keep loaded.</summary>
    public int Expectation { get; set; }

    /// <summary>Instances above the expectation that may stay loaded.</summary>
    public int HotCache { get; set; }

    /// <summary>Grows with each use of an instance above the expectation, across all programs.</summary>
    public int HotCacheTtl { get; private set; }

    public int LoadedInstanceCount => _loadedInstances.Count;

    public int PoolCount => _pool.Count;

    public bool HasTreeObjectsToInit => _treeObjectsInitList.Count > 0;

    /// <summary>
    /// With an expectation of 5 and a hot cache of 3, 4 loaded give 0, 7 give 2 and 12 give 3.
    /// HotCache must not be negative, or Clamp throws.
    /// </summary>
    public int GetInstancesInHotCache() => Math.Clamp(LoadedInstanceCount - Expectation, 0, HotCache);

    internal void RegisterTreeObject(BehaviorDesignerTreeObject treeObject)
    {
        _treeObjects.Add(treeObject);
        _treeObjectsInitList.Add(treeObject);
        library.AddProgramToWaitingList(this);
    }

    internal void UnregisterTreeObject(BehaviorDesignerTreeObject treeObject)
    {
        _treeObjects.Remove(treeObject);
        _treeObjectsInitList.Remove(treeObject);
    }

    /// <summary>Builds one instance at most, and serves one tree object at most.</summary>
    internal void EmitLoadingTree()
    {
        // After this the pool holds at least one instance, which the attaching below relies on.
        // With an expectation of 2 and three objects waiting, the third step finds the pool empty
        // and builds a third instance, above the expectation.
        if (_pool.Count == 0 || LoadedInstanceCount < Expectation)
            AddNewInstanceToPool();
        if (!HasTreeObjectsToInit)
            return;

        var treeObject = _treeObjectsInitList[0];
        _treeObjectsInitList.FastRemoveReorder(0);
        AttachProgramInstanceToTreeObject(treeObject);
    }

    internal void ForceLoadForTests(BehaviorDesignerTreeObject treeObject)
    {
        // False means that the object already has its instance or was freed.
        if (!_treeObjectsInitList.Remove(treeObject))
            return;
        if (_pool.Count == 0)
            AddNewInstanceToPool();
        AttachProgramInstanceToTreeObject(treeObject);
    }

    internal void Return(BehaviorDesignerProgramInstance instance)
    {
        // With an expectation of 2 and a hot cache of 1, an instance that comes back to three idle
        // ones is dropped. Otherwise it is reset before it is pushed, so the pool holds only
        // instances ready for a new user.
        if (_pool.Count >= Expectation + HotCache)
        {
            _loadedInstances.Remove(instance);
            return;
        }

        instance.DefaultValues.RecoverTreeToDefaults();
        _pool.Push(instance);
    }

    /// <summary>Frees all idle instances above the expectation, and tells how many.</summary>
    internal int UnloadHotCache()
    {
        var before = LoadedInstanceCount;
        // Lent instances can't be popped. With an expectation of 2 and 6 loaded, 3 of them lent,
        // the 3 idle ones go and 3 stay loaded.
        while (LoadedInstanceCount > Expectation && _pool.TryPop(out var instance))
            _loadedInstances.Remove(instance);
        return before - LoadedInstanceCount;
    }

    internal void FreeDomain()
    {
        // Must come before the clearing, because freed tree objects push their instances back to
        // the pool.
        FreeTreeObjects();
        _loadedInstances.Clear();
        _pool.Clear();
    }

    internal void ValidateAfterDispose()
    {
        if (_treeObjects.Count == 0)
            return;

        GameLog.Error(
            $"BehaviorDesignerProgram: not all tree objects are returned to pool on dispose, leads to memory leaks, '{behaviorTreeId}' " +
            $"active {_treeObjects.Count}/{LoadedInstanceCount} init queue {_treeObjectsInitList.Count}");
        FreeTreeObjects();
    }

    private void FreeTreeObjects()
    {
        // Free unregisters the object and so shortens the list; a foreach would fail on that
        // change.
        while (_treeObjects.Count > 0)
            _treeObjects[^1].Free();
    }

    private void AddNewInstanceToPool()
    {
        var instance = MakeNewInstance();
        _loadedInstances.Add(instance);
        _pool.Push(instance);
    }

    private BehaviorDesignerProgramInstance MakeNewInstance()
    {
        var source = new BehaviorSource { Name = behaviorTreeId, ReferenceId = behaviorTreeId, ReportedTasks = _reportedTasks };
        // Has to come before the default values are made, as they are read from the loaded
        // variables and tasks.
        library.Load(behaviorTreeId, source);
        return new BehaviorDesignerProgramInstance(new ExternalBehaviorTree(source), new BehaviorTreeDefaultValues(source));
    }

    private void AttachProgramInstanceToTreeObject(BehaviorDesignerTreeObject treeObject)
    {
        treeObject.SetProgramInstance(_pool.Pop());
        if (LoadedInstanceCount > Expectation)
            HotCacheTtl = library.AcquireNextHotCacheTtl(HotCacheTtl);
    }
}
