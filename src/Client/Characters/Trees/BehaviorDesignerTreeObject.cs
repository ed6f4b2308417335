using Murvel.Model.Core;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>One tree of one controller: it borrows an instance from the tree's program and is ticked by a metronome.</summary>
public sealed class BehaviorDesignerTreeObject
{
    private readonly SceneObject _owner;
    private readonly BehaviorDesignerIntegrationObject _integrationObject;
    private readonly BehaviorDesignerProgram _program;
    private readonly BehaviorTreeMetronomeItem _metronomeItem;

    internal BehaviorDesignerTreeObject(SceneObject owner, BehaviorDesignerIntegrationObject integration, BehaviorDesignerProgram program)
    {
        (_owner, _integrationObject, _program) = (owner, integration, program);
        _metronomeItem = new BehaviorTreeMetronomeItem(this);
        program.RegisterTreeObject(this);
    }

    public string BehaviorTreeId => _program.BehaviorTreeId;

    /// <summary>Null while it waits for one.</summary>
    public BehaviorDesignerProgramInstance? ProgramInstance { get; private set; }

    public BehaviorTree? InternalBehaviorTree { get; private set; }

    /// <summary>Begins anew with the values that the tasks and variables have now.</summary>
    public void RerunWithoutReset()
    {
        if (InternalBehaviorTree is not { } tree || ProgramInstance is not { } instance)
            return;
        tree.ClearRefExternalBehavior();
        tree.PatchReusableExternalTree(instance.Tree);
    }

    internal void SetProgramInstance(BehaviorDesignerProgramInstance instance)
    {
        ProgramInstance = instance;
        var tree = InternalBehaviorTree = _owner.Add<BehaviorTree>();
        tree.BehaviourId = _integrationObject.BehaviourId;
        tree.PatchReusableExternalTree(instance.Tree);
        // The tasks wake now, within the loading step, so that enabling costs nothing later.
        EnableBehavior(root: false);
        _integrationObject.OnTreeProgramInstanceInitialized();
    }

    internal void SetMetronome(CyclesMetronome? metronome) => _metronomeItem.SetMetronome(ProgramInstance is null ? null : metronome);

    /// <summary>Only the root tree runs; the others stay paused until a task starts them.</summary>
    internal void EnableBehavior(bool root)
    {
        InternalBehaviorTree?.EnableBehavior();
        if (!root)
            InternalBehaviorTree?.DisableBehavior(pause: true);
    }

    internal void DisableBehavior() => InternalBehaviorTree?.DisableBehavior();

    internal void SendEvent(string name, object? sender)
    {
        if (InternalBehaviorTree is { } tree && !tree.SendEvent(name, sender))
            tree.SendEvent(name);
    }

    /// <summary>Also while the owner is hidden: a pet that sleeps in its house is woken by its tree.</summary>
    internal void Tick(double dt) => InternalBehaviorTree?.Tick(dt);

    internal void ForceLoadForTests() => _program.ForceLoadForTests(this);

    internal void Free()
    {
        _metronomeItem.SetMetronome(null);
        InternalBehaviorTree?.ClearRefExternalBehavior();
        InternalBehaviorTree?.DestroyNow();
        if (ProgramInstance is { } instance)
            _program.Return(instance);
        (InternalBehaviorTree, ProgramInstance) = (null, null);
        _program.UnregisterTreeObject(this);
    }

    private sealed class BehaviorTreeMetronomeItem(BehaviorDesignerTreeObject treeObject) : MetronomeItem
    {
        public override void Tick(double period) => treeObject.Tick(period);
    }
}
