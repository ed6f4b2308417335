/*
 * Gives tasks one way to the behavior, the manager and the world; the ids are taken once at
 * construction, while the world is looked up on each access.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks;

/// <summary>How the tasks of one running tree reach their owner, the scene and the game.</summary>
public sealed class BrkTaskContext : IBehaviorRuntimeContext
{
    public BrkTaskContext(Behavior behavior, GameManager manager)
    {
        (Behavior, GameManager) = (behavior, manager);
        // Null when the behavior isn't a BehaviorTree.
        BehaviourId = (behavior as BehaviorTree)?.BehaviourId;
        BehaviorTreeId = behavior.Source.ReferenceId;
    }

    public Behavior Behavior { get; }

    public GameManager GameManager { get; }

    public string? BehaviourId { get; }

    public string BehaviorTreeId { get; }

    /// <summary>
    /// Throws when the manager has no world, so References and Player throw then too.
    /// </summary>
    public World World => GameManager.World ?? throw new InvalidOperationException("The game has ended.");

    public References References => World.References;

    public Player Player => World.Player;

    public void Free()
    {
    }
}
