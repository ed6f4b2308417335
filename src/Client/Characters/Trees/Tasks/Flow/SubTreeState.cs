using Murvel.Platform.Behaviors;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Finds another tree on an object, and hands values to and from it.</summary>
public sealed class SubTreeState
{
    private Component? _ownerRef;
    private string? _behaviorTreeNameRef;
    private Action<Behavior>? _behaviorEndHandler;

    /// <summary>What the last search found.</summary>
    public BehaviorTree? Behavior { get; private set; }

    /// <summary>The tree has ended or paused since <see cref="Subscribe"/>.</summary>
    public bool IsComplete { get; private set; }

    public BehaviorTree? Actualize(Component? owner, string? subTreeName)
    {
        if (owner == _ownerRef && subTreeName == _behaviorTreeNameRef && Behavior.Alive())
            return Behavior;

        (_ownerRef, _behaviorTreeNameRef) = (owner, subTreeName);
        return Behavior = owner?.Owner.GetAll<BehaviorTree>().FirstOrDefault(IsWanted);
    }

    public void Subscribe(bool onPause)
    {
        IsComplete = false;
        _behaviorEndHandler ??= _ => IsComplete = true;
        Behavior?.OnBehaviorEnd += _behaviorEndHandler;
        if (onPause)
            Behavior?.OnBehaviorPause += _behaviorEndHandler;
    }

    public void Unsubscribe()
    {
        Behavior?.OnBehaviorEnd -= _behaviorEndHandler;
        Behavior?.OnBehaviorPause -= _behaviorEndHandler;
    }

    public void PassArgumentVariables(SharedNamedVariable[] arguments)
    {
        foreach (var argument in arguments)
            PassArgumentVariable(argument.Value);
    }

    public void PassOutputVariables(SharedNamedVariable[] outputs)
    {
        foreach (var output in outputs)
            PassOutputVariable(output.Value);
    }

    /// <summary>Tells the tree whether whoever had it execute a branch has stopped waiting.</summary>
    public void MarkSubTreeExecutionInterruption(bool interrupted) => Behavior?.SubTreeExecutionInterrupted = interrupted;

    public void ClearBehaviorRelatedRefs() => (Behavior, _ownerRef, _behaviorTreeNameRef) = (null, null, null);

    private void PassArgumentVariable(NamedVariable? named)
    {
        if (named is not null)
            Behavior?.SetVariableValue(named.name, named.value);
    }

    /// <summary>What the tree doesn't declare keeps its value.</summary>
    private void PassOutputVariable(NamedVariable? named)
    {
        if (named is not null && Behavior?.GetVariable(named.name) is { } source)
            named.value?.SetValue(source);
    }

    private bool IsWanted(BehaviorTree tree) => tree.ExternalBehavior?.Source.ReferenceId == _behaviorTreeNameRef;
}
