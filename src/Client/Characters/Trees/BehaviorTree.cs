using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Runs one of the trees of a behaviour on its owner's object.</summary>
public sealed class BehaviorTree : Behavior
{
    public string? BehaviourId { get; set; }

    /// <summary>The tree that had it execute a branch has stopped waiting for it.</summary>
    public bool SubTreeExecutionInterrupted { get; set; }
}
