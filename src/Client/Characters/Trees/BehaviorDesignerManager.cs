using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>The way to behaviour trees: it owns their library, and gives each controller of a scene the trees of its behaviour.</summary>
public sealed class BehaviorDesignerManager : ControllerBase, IGamePart
{
    private readonly BehaviorDesignerLibrary _library = new();
    private GameManager? _manager;
    private BehaviorDesignerLibraryDescription? _loadedFrom;
    private bool _firstLoadDone;

    public bool HasLoadingTasks => _library.HasLoadingTasks;

    public void Init(GameManager manager)
    {
        var description = manager.World!.References.BehaviorDesignerLibrary;
        // Instances outlive a game, but not the design data that they were made from.
        if (description != _loadedFrom)
            FreeDomain();
        (_manager, _loadedFrom) = (manager, description);
        _library.Init(description);
    }

    public void Dispose()
    {
        _library.Dispose();
        _manager = null;
    }

    /// <summary>Tells the library how many instances of each tree to keep ready.</summary>
    public void UpdatePoolParameters()
    {
        if (_manager?.World is not { } world)
            return;

        var pools = world.References.BehaviorDesignerLibrary.PoolParameters;
        var expectation = new Dictionary<string, int>(world.Player.FirstSession ? pools.FirstLaunchExpectedTreesAdditional : []);
        foreach (var (treeId, count) in _firstLoadDone ? pools.ExpectedTrees : pools.FirstLoadExpectedTrees)
            expectation[treeId] = expectation.GetValueOrDefault(treeId) + count;
        _firstLoadDone = true;
        _library.SetPoolParameters(expectation, pools.HotCacheTrees, pools.HotCacheCapacity);
    }

    /// <summary>Null unless the behaviour is made of trees. They run once they are loaded and have a metronome.</summary>
    public BehaviorDesignerIntegrationObject? CreateBehaviorDesignerIntegrationObject(
        Component controller, BehaviourDescription? description)
    {
        if (description is not BehaviorDesignerBehaviourDescription behaviour)
            return null;

        var integration = _library.CreateBehaviorDesignerIntegrationObject(controller.Owner);
        integration.Configure(behaviour.Id, behaviour.TreeIds);
        integration.SetBehaviourEnabled(true);
        return integration;
    }

    public void UpdateBehavioursUnloaded()
    {
        if (_manager is not null)
            _library.SetHotCacheDirty();
    }

    public void FreeDomain()
    {
        _library.FreeDomain();
        _firstLoadDone = false;
    }

    /// <inheritdoc cref="BehaviorDesignerLibrary.SetRuntimeMode"/>
    public void SetRuntimeMode(bool on) => _library.SetRuntimeMode(on);

    /// <inheritdoc cref="BehaviorDesignerLibrary.SetRuntimeUnfocusedMode"/>
    public void SetRuntimeUnfocusedMode(bool on) => _library.SetRuntimeUnfocusedMode(on);

    public void UpdateLoading() => _library.UpdateLoading();

    public void ValidateAfterDispose() => _library.ValidateAfterDispose();

    public BehaviorDesignerLibraryStats CollectStats() => _library.CollectStats();

    public BehaviorDesignerLibrary GetLibraryForTest() => _library;
}
